import pg from 'pg';

import { cleanDump } from './dump';
import { runProgram } from './runProgram';

interface Connection {
  /** Without the password, which other users of the machine could read in the list of processes. */
  url: string;
  env: Record<string, string>;
}

/** The driver's own parameters, which PostgreSQL's programs refuse. Their `require` is its `no-verify`. */
const withoutDriverParameters = (url: string) =>
  url.replace(/([?&]sslmode=)no-verify\b/, '$1require').replace(/([?&])uselibpqcompat=\w*&?/, '$1');

function connectionTo(databaseUrl: string): Connection {
  const { password } = new pg.Client({ connectionString: databaseUrl });
  return {
    url: withoutDriverParameters(databaseUrl.replace(/^(\w+:\/\/[^:@/]*):[^@]*@/, '$1@')),
    env: password ? { PGPASSWORD: password } : {},
  };
}

/** Without a limit, an address where nothing answers would hold the command for minutes. */
const CONNECT_TIMEOUT_MS = 10_000;

export interface DatabaseState {
  /** Where it is, for messages. */
  name: string;
  accounts: number;
  /** Those of other programs with the same user, which only Orlenta has. */
  connections: number;
}

export async function inspectDatabase(databaseUrl: string): Promise<DatabaseState> {
  const client = new pg.Client({
    connectionString: databaseUrl,
    connectionTimeoutMillis: CONNECT_TIMEOUT_MS,
  });
  await client.connect();
  try {
    const { rows } = await client.query<{ connections: number; has_accounts: boolean }>(`
      select count(*)::integer as connections, to_regclass('public.account') is not null as has_accounts
      from pg_stat_activity
      where datname = current_database() and pid <> pg_backend_pid() and usename = current_user
        and backend_type = 'client backend'`);
    const { connections, has_accounts } = rows[0]!;
    const counted = has_accounts
      ? await client.query<{ count: number }>('select count(*)::integer as count from public.account')
      : undefined;
    const accounts = counted?.rows[0]!.count ?? 0;
    return { name: `${client.database} on ${client.host}`, accounts, connections };
  } finally {
    await client.end();
  }
}

export async function dumpDatabase(databaseUrl: string, file: string): Promise<void> {
  const { url, env } = connectionTo(databaseUrl);
  const options = ['--no-owner', '--no-privileges', '--schema=public'];
  await runProgram('pg_dump', [...options, `--file=${file}`, `--dbname=${url}`], env);
  await cleanDump(file);
}

/**
 * Removes also what a newer version may have added. The schema itself stays: it belongs to another user where PostgreSQL
 * was upgraded from a version before 15. So does what depends on something else, as an extension's objects do.
 */
const EMPTY_SCHEMA = `
  set local client_min_messages = warning;
  do $$
  declare statement text;
  begin
    for statement in
      with object as (
        select oid, relnamespace as schema, relowner as owner, oid::regclass::text as name,
          case relkind when 'r' then '1 table' when 'p' then '1 table' when 'v' then '2 view'
            when 'm' then '2 materialized view' when 'S' then '2 sequence' end as kind
        from pg_class
        union all
        select oid, pronamespace, proowner, oid::regprocedure::text, '3 routine' from pg_proc
        union all
        select oid, typnamespace, typowner, oid::regtype::text, '4 type' from pg_type where typtype in ('d', 'e')
      )
      select format('drop %s if exists %s cascade', substr(kind, 3), name) from object
      where kind is not null and schema = 'public'::regnamespace and owner = current_user::regrole
        and not exists (select from pg_depend where objid = object.oid and deptype in ('a', 'e', 'i'))
      order by kind
    loop
      execute statement;
    end loop;
  end $$;`;

/** One transaction, so that a dump that fails at any point leaves the database as it was. */
export async function replaceDatabase(databaseUrl: string, dump: string): Promise<void> {
  const { url, env } = connectionTo(databaseUrl);
  const options = ['--no-psqlrc', '--quiet', '--single-transaction', '--set=ON_ERROR_STOP=1'];
  await runProgram(
    'psql',
    [...options, `--command=${EMPTY_SCHEMA}`, `--file=${dump}`, `--dbname=${url}`],
    env,
  );
}

/** Whether psql knows the commands that keep a dump from running others. Older ones stop at them. */
export const knowsRestrictions = async () =>
  (await runProgram('psql', ['--help=commands'])).includes('\\restrict');
