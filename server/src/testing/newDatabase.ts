import { randomUUID } from 'node:crypto';

import pg from 'pg';

/** With a PostgreSQL server in TEST_DATABASE_URL the tests run on it, each file in a database of its own. */
const clusterUrl = process.env.TEST_DATABASE_URL;

async function inCluster(statement: string) {
  const client = new pg.Client({ connectionString: clusterUrl });
  await client.connect();
  await client.query(statement).finally(() => client.end());
}

export interface TestDatabase {
  url: string;
  drop: () => Promise<void>;
}

/** Nothing when the tests run on the embedded database. `options` are those of `create database`. */
export async function newDatabase(options = ''): Promise<TestDatabase | undefined> {
  if (!clusterUrl) return undefined;
  const name = `orlenta_test_${randomUUID().replaceAll('-', '')}`;
  await inCluster(`create database ${name} ${options}`);
  const url = new URL(clusterUrl);
  url.pathname = name;
  return { url: url.href, drop: () => inCluster(`drop database ${name} with (force)`) };
}
