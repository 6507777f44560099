import { execFile, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import {
  chown,
  mkdir,
  mkdtemp,
  readdir,
  readFile,
  realpath,
  rename,
  rm,
  stat,
  symlink,
  writeFile,
} from 'node:fs/promises';
import { hostname, tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { promisify } from 'node:util';
import { gzipSync } from 'node:zlib';

import type { Habit } from '@orlenta/contract';
import { sql } from 'kysely';
import pg from 'pg';
import { afterEach, beforeEach, expect, it } from 'vitest';

import { type RunningServer, startServer } from '../index';
import { newDatabase, type TestDatabase } from '../testing/newDatabase';
import { aHabit, createClient } from '../testing/testServer';
import { dumpDatabase, replaceDatabase } from './postgres';
import { restoreBackup } from './restoreBackup';
import { saveBackup } from './saveBackup';

const root = join(import.meta.dirname, '../../..');
let folder: string;
let dataDir: string;
let database: TestDatabase | undefined;

beforeEach(async () => {
  folder = await mkdtemp(join(tmpdir(), 'orlenta-backup-'));
  dataDir = join(folder, 'data');
  await mkdir(dataDir);
});
afterEach(async () => {
  await database?.drop();
  database = undefined;
  await rm(folder, { recursive: true });
});

/** As an administrator types it, whose shell may have the settings of something else. */
async function run(command: string, file: string): Promise<string> {
  const typed = ['--silent', '--prefix', root, 'run', command, '--', '--settings=orlenta.env', file];
  const env = { ...process.env, INIT_CWD: folder, DATABASE_URL: 'postgres://nobody@localhost:1/other' };
  const options = { cwd: folder, env };
  return (await promisify(execFile)('npm', typed, options)).stdout;
}

const databases = [
  { name: 'the embedded database', isServer: false },
  ...(process.env.TEST_DATABASE_URL ? [{ name: 'a PostgreSQL server', isServer: true }] : []),
];

async function chooseDatabase(isServer: boolean) {
  database = isServer ? await newDatabase() : undefined;
  return { host: 'localhost', port: 0, dataDir, databaseUrl: database?.url };
}

it.each(databases)(
  'restores a backup, and replaces nothing with a damaged one: $name',
  async ({ isServer }) => {
    const settings = await chooseDatabase(isServer);
    const lines = [`DATA_DIR=${dataDir}`, ...(database ? [`DATABASE_URL=${database.url}`] : [])];
    await writeFile(join(folder, 'orlenta.env'), lines.join('\n'));
    const [good, damaged, terms] = [
      join(folder, 'good.tgz'),
      join(folder, 'damaged.tgz'),
      join(dataDir, 'terms.html'),
    ];
    let url = '';
    const client = createClient(() => url);
    async function whileRunning<Result>(work: () => Promise<Result>) {
      const server = await startServer(settings);
      url = server.url;
      return work().finally(() => server.close());
    }
    const save = (title: string) => person.post('/api/v1/habit', [aHabit({ title })]);
    const state = async () => {
      const { body } = await whileRunning(() => person.get<Habit[]>('/api/v1/habit/list'));
      return [...body.map(({ title }) => title), await readFile(terms, 'utf8')];
    };

    await expect(saveBackup(settings, good)).rejects.toThrow(/has no (accounts|embedded)/);
    // A large database may be on another disk.
    const [disk, link] = [join(folder, 'disk'), join(dataDir, 'database')];
    if (!isServer) await Promise.all([mkdir(disk), symlink(disk, link, 'junction')]);
    const person = await whileRunning(async () => {
      const person = await client.newPerson();
      await person.post('/api/v1/habit', [aHabit({ title: 'Saved' })]);
      return person;
    });
    await writeFile(terms, 'old terms');
    expect(await run('backup', 'good.tgz')).toMatch(/^The backup is complete: /);
    expect((await stat(good)).mode & 0o777).toBe(0o600);
    await expect(saveBackup(settings, good)).rejects.toThrow('exists already');

    await writeFile(terms, 'new terms');
    await writeFile(damaged, (await readFile(good)).subarray(0, -20));
    await whileRunning(async () => {
      await save('Later');
      await expect(restoreBackup(settings, good)).rejects.toThrow(/in use|another Orlenta/);
    });
    await expect(restoreBackup(settings, damaged)).rejects.toThrow('tar failed');
    expect(await state()).toEqual(['Saved', 'Later', 'new terms']);

    expect(await run('restore', 'good.tgz')).toMatch(/^The restore is complete: .*accounts: 1/);
    expect(await state()).toEqual(['Saved', 'old terms']);
    const left = [...(await readdir(folder)), ...(await readdir(dataDir))];
    expect(left.filter((name) => name.startsWith('.'))).toEqual([]);
    if (!isServer) expect(await realpath(link)).toBe(await realpath(disk));
  },
);

it.each(databases)('replaces nothing with what this version cannot use: $name', async ({ isServer }) => {
  const settings = await chooseDatabase(isServer);
  const [empty, newer] = [join(folder, 'empty.tgz'), join(folder, 'newer.tgz')];
  const change = async (...changes: ((server: RunningServer) => Promise<unknown>)[]) => {
    const server = await startServer(settings);
    for (const make of changes) await make(server);
    await server.close();
  };
  const addPerson = ({ url }: RunningServer) => createClient(() => url).newPerson();
  const addMigration = ({ db }: RunningServer) =>
    sql`insert into kysely_migration values ('29990101-0000-later', '2999-01-01T00:00:00Z')`.execute(db);

  await change();
  await expect(saveBackup(settings, empty)).rejects.toThrow('has no accounts');
  if (!isServer) {
    await promisify(execFile)('tar', ['-czf', empty, '-C', dataDir, '.']);
    await expect(restoreBackup(settings, empty)).rejects.toThrow('has no accounts');
  }
  await change(addPerson, addMigration);
  await saveBackup(settings, newer);
  await expect(restoreBackup(settings, newer)).rejects.toThrow(/newer version .*29990101-0000-later.sql/);
});

it('asks for a data folder that does not exist yet', async () => {
  const missing = { host: 'localhost', port: 0, dataDir: join(folder, 'missing') };
  await expect(restoreBackup(missing, '1.tgz')).rejects.toThrow('missing does not exist; create it');
});

it('keeps other backups out of a backup, and cleans up after killed commands', async () => {
  const { pid } = spawnSync('true');
  const server = await startServer({ host: 'localhost', port: 0, dataDir });
  await createClient(() => server.url).newPerson();
  await server.close();
  // A killed restore had moved the database away.
  const moved = join(dataDir, `.restore-${pid}@${hostname()}.aBc123`, 'old');
  await mkdir(moved, { recursive: true });
  await rename(join(dataDir, 'database'), join(moved, 'database'));
  await mkdir(join(dataDir, `.orlenta-backup-${pid}@${hostname()}.aBc123`));
  await mkdir(join(dataDir, 'backups'));
  await writeFile(join(dataDir, 'terms.html'), 'terms');
  await writeFile(join(dataDir, '1.tgz'), gzipSync('a backup'));
  await saveBackup({ dataDir }, join(dataDir, '2.tgz'));
  const { stdout } = await promisify(execFile)('tar', ['-tzf', join(dataDir, '2.tgz')]);
  const saved = new Set(stdout.match(/^\.\/[^/\n]+/gm));
  const config = ['example.json', 'json', 'last-good.json'].map((ending) => `remote-config.${ending}`);
  const files = [...config, 'terms.html'];
  expect([...saved].sort()).toEqual(['./database', ...files.map((name) => `./${name}`)]);
  expect((await readdir(dataDir)).sort()).toEqual(['1.tgz', '2.tgz', 'backups', 'database', ...files]);
});

it('starts with the data that a killed restore had moved away, whoever has its process number now', async () => {
  const start = () => startServer({ host: 'localhost', port: 0, dataDir });
  let server = await start();
  const client = createClient(() => server.url);
  const person = await client.newPerson();
  await server.close();
  const moved = join(dataDir, `.restore-${process.pid}@${hostname()}.aBc123`, 'old');
  await mkdir(moved, { recursive: true });
  await rename(join(dataDir, 'database'), join(moved, 'database'));
  server = await start();
  const { status } = await person.get('/api/v1/habit/list');
  await server.close();
  expect(status).toBe(200);
});

/** Kills a command at the moment when it moves the first file of the database. */
const KILL_AT_FIRST_MOVE = `
  import fs from 'node:fs/promises';
  import { syncBuiltinESMExports } from 'node:module';
  const { rename } = fs;
  fs.rename = (from, to) => from.endsWith('PG_VERSION') ? process.kill(process.pid, 'SIGKILL') : rename(from, to);
  syncBuiltinESMExports();`;

it('replaces no file when it is killed before the database is replaced', async () => {
  const server = await startServer({ host: 'localhost', port: 0, dataDir });
  await createClient(() => server.url).newPerson();
  await server.close();
  const [terms, saved] = [join(dataDir, 'terms.html'), join(folder, '1.tgz')];
  await writeFile(terms, 'old terms');
  await saveBackup({ dataDir }, saved);
  await writeFile(terms, 'new terms');
  // The service has to find what was moved away, also where the folder of a disk belongs to root.
  if (process.getuid?.() === 0) await chown(dataDir, 65534, 65534);
  const program = ['--import', 'tsx', join(import.meta.dirname, 'restore.ts'), saved];
  const killing = ['--import', `data:text/javascript,${encodeURIComponent(KILL_AT_FIRST_MOVE)}`];
  const env = { ...process.env, DATA_DIR: dataDir, DATABASE_URL: '' };
  expect(spawnSync(process.execPath, [...killing, ...program], { cwd: root, env }).signal).toBe('SIGKILL');
  expect(await readFile(terms, 'utf8')).toBe('new terms');
  const work = (await readdir(join(dataDir, 'database'))).find((name) => name.startsWith('.restore-'))!;
  expect((await stat(join(dataDir, 'database', work))).uid).toBe((await stat(dataDir)).uid);
});

it.runIf(process.env.TEST_DATABASE_URL)(
  'replaces tables, but neither their schema nor extensions',
  async () => {
    database = await newDatabase();
    const url = database!.url;
    const client = new pg.Client({ connectionString: url });
    await client.connect();
    const readSchema = () =>
      client.query('select oid, nspowner from pg_namespace where nspname = $1', ['public']);
    const { rows } = await readSchema();
    await client.query('create extension pg_trgm; create table account (id text)');
    await dumpDatabase(url, join(folder, 'dump.sql'));
    await replaceDatabase(url, join(folder, 'dump.sql'));
    expect((await readSchema()).rows).toEqual(rows);
    await client.end();
  },
);

it.runIf(process.env.TEST_DATABASE_URL)(
  'refuses to restore beside a process that has been idle, wherever it listens',
  async () => {
    const settings = await chooseDatabase(true);
    const server = await startServer(settings);
    await createClient(() => server.url).newPerson();
    await saveBackup(settings, join(folder, '1.tgz'));
    // By default, the driver closes a connection that is idle for ten seconds.
    await setTimeout(11_000);
    await expect(restoreBackup(settings, join(folder, '1.tgz'))).rejects.toThrow('is in use');
    await server.close();
    await restoreBackup(settings, join(folder, '1.tgz'));
  },
);

it.runIf(process.env.TEST_DATABASE_URL)("knows the driver's own parameters in DATABASE_URL", async () => {
  const url = 'postgres://localhost:1/orlenta?sslmode=no-verify&uselibpqcompat=true';
  await expect(dumpDatabase(url, join(folder, 'dump.sql'))).rejects.toThrow('Connection refused');
});

/** Like a network share or a USB disk, where no file can be given to another user. */
const WITHOUT_CHOWN = ['--bounding-set=-chown', '--inh-caps=-chown'];

it.runIf(process.getuid?.() === 0 && existsSync('/usr/bin/setpriv'))(
  "checks a backup also where files can't belong to the service",
  async () => {
    const server = await startServer({ host: 'localhost', port: 0, dataDir });
    await createClient(() => server.url).newPerson();
    await server.close();
    await promisify(execFile)('chown', ['-R', '65534', dataDir]);
    const program = ['--import', 'tsx', join(import.meta.dirname, 'backup.ts'), join(folder, '1.tgz')];
    const options = { env: { ...process.env, DATA_DIR: dataDir, DATABASE_URL: '' }, cwd: root };
    const { stdout } = await promisify(execFile)(
      'setpriv',
      [...WITHOUT_CHOWN, process.execPath, ...program],
      options,
    );
    expect(stdout).toMatch(/^The backup is complete/);
  },
);
