import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { expect, it, onTestFinished } from 'vitest';

import { cleanDump } from './dump';

const section = (name: string, type: string, schema: string, text: string) =>
  `--\n-- Name: ${name}; Type: ${type}; Schema: ${schema}; Owner: -\n--\n\n${text}\n\n\n`;
const copy = (table: string, ...rows: string[]) =>
  `COPY ${table} (id, name) FROM stdin;\n${rows.map((row) => `${row}\n`).join('')}\\.\n`;

const account = 'CREATE TABLE public.account (id text, name text);';
const migration = 'CREATE TABLE public.kysely_migration (id text, name text);';
// A row may look like the beginning of a section, and places count bytes, not characters.
const accounts = copy('public.account', 'a\tÅsa', '-- Name: x; Type: EXTENSION; Schema: -; Owner: -\tBo');
const migrations = copy('public.kysely_migration', '0001-accounts\t', '0002-habits\t');

/** As version 17 of the client programs writes it, for a database with extensions and a publication of its host. */
const DUMP = [
  '--\n-- PostgreSQL database dump\n--\n\n\\restrict key\n\n',
  "SET lock_timeout = 0;\nSET transaction_timeout = 0;\nSET client_encoding = 'UTF8';\n\n",
  section('cron', 'SCHEMA', '-', 'CREATE SCHEMA cron;'),
  section('postgis', 'EXTENSION', '-', 'CREATE EXTENSION IF NOT EXISTS postgis WITH SCHEMA public;'),
  section('EXTENSION postgis', 'COMMENT', '-', "COMMENT ON EXTENSION postgis IS '\nmaps';"),
  section('account', 'TABLE', 'public', account),
  section('kysely_migration', 'TABLE', 'public', migration),
  section('account', 'TABLE', 'cron', 'CREATE TABLE cron.account (id text, name text);'),
  section('account', 'TABLE DATA', 'public', accounts).replace('Name:', 'Data for Name:'),
  section('account', 'TABLE DATA', 'cron', copy('cron.account', '1\t')).replace('Name:', 'Data for Name:'),
  section('kysely_migration', 'TABLE DATA', 'public', migrations),
  section('spatial_ref_sys', 'TABLE DATA', 'public', copy('public.spatial_ref_sys', '1\t')),
  section(
    'all account',
    'PUBLICATION TABLE',
    'public',
    'ALTER PUBLICATION "all" ADD TABLE ONLY public.account;',
  ),
  '--\n-- PostgreSQL database dump complete\n--\n\n\\unrestrict key\n\n',
].join('');

async function write(text: string): Promise<string> {
  const folder = await mkdtemp(join(tmpdir(), 'orlenta-dump-'));
  onTestFinished(() => rm(folder, { recursive: true }));
  await writeFile(join(folder, 'dump.sql'), text);
  return join(folder, 'dump.sql');
}

it.each([
  ['with the restrictions of a dump', true, ['\\restrict key'], ['\\unrestrict key']],
  ['without them for an older psql', false, [], []],
])(
  "leaves only Orlenta's tables and known settings in a dump, %s",
  async (_name, isRestrictable, start, end) => {
    const file = await write(DUMP);
    const contents = { accounts: 2, migrations: ['0001-accounts', '0002-habits'] };
    expect(await cleanDump(file, { isRestrictable })).toEqual(contents);
    expect(await cleanDump(file, { isRestrictable })).toEqual(contents);
    const statements = (text: string) => text.split('\n').filter((line) => !/^(--.*| *)$/.test(line));
    const settings = ['SET lock_timeout = 0;', "SET client_encoding = 'UTF8';"];
    const tables = [account, migration, accounts, migrations].join('\n');
    expect(statements(await readFile(file, 'utf8'))).toEqual([
      ...start,
      ...settings,
      ...statements(tables),
      ...end,
    ]);
  },
);

it('refuses a dump that was cut off', async () => {
  await expect(cleanDump(await write(DUMP.slice(0, -80)))).rejects.toThrow('incomplete');
});
