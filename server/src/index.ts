import { mkdir, mkdtemp, rm } from 'node:fs/promises';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { buildApp } from './app';
import { openDatabase } from './database/openDatabase';
import { Outbox } from './operations/Outbox';

export interface ServerOptions {
  host: string;
  /** 0 takes any free port. */
  port: number;
  /** Where everything that must survive a restart lives; 'memory' forgets it all at the end. */
  dataDir: string | 'memory';
  /** A PostgreSQL server in place of the embedded database. */
  databaseUrl?: string;
  /** The built web app, served beside the APIs. */
  staticDir?: string;
  /** Where people reach this server, for links in mails; by default where it listens. */
  publicUrl?: string;
}

export interface RunningServer {
  url: string;
  port: number;
  close(): Promise<void>;
}

export async function startServer(options: ServerOptions): Promise<RunningServer> {
  const { host, dataDir, databaseUrl, staticDir } = options;
  const inMemory = dataDir === 'memory';
  const folder = inMemory ? await mkdtemp(join(tmpdir(), 'orlenta-')) : dataDir;
  await mkdir(folder, { recursive: true });
  const database = await openDatabase({
    url: databaseUrl,
    folder: inMemory ? undefined : join(folder, 'database'),
  });
  const portOf = () => (app.server.address() as AddressInfo).port;
  const url = () => `http://${host === '0.0.0.0' ? 'localhost' : host}:${portOf()}`;
  const app = await buildApp({
    db: database.db,
    outbox: new Outbox(join(folder, 'outbox')),
    publicUrl: () => options.publicUrl ?? url(),
    staticDir,
  });
  const close = async () => {
    await app.close();
    await database.close();
    if (inMemory) await rm(folder, { recursive: true, force: true });
  };
  try {
    await app.listen({ host, port: options.port });
  } catch (error) {
    await close();
    throw error;
  }
  return { url: url(), port: portOf(), close };
}
