import { mkdir, mkdtemp, rm } from 'node:fs/promises';
import { type AddressInfo, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { buildApp } from './app';
import { claimFolder } from './database/claimFolder';
import { openDatabase } from './database/openDatabase';
import { keepTidy } from './operations/housekeeping';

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
  /** The address of a proxy in front, whose word about the sender's address counts. */
  trustedProxy?: string;
}

export interface RunningServer {
  url: string;
  port: number;
  close(): Promise<void>;
}

/** Found out before anything is opened: the likeliest owner of a taken port is this very program. */
const assertPortIsFree = (host: string, port: number) =>
  new Promise<void>((done, fail) => {
    const probe = createServer().on('error', fail);
    probe.listen(port, host, () => probe.close(() => done()));
  });

export async function startServer(options: ServerOptions): Promise<RunningServer> {
  const { host, port, dataDir, databaseUrl, staticDir, publicUrl, trustedProxy } = options;
  const opened: (() => unknown)[] = [];
  const close = async () => {
    for (const closeOne of opened.splice(0).reverse()) await closeOne();
  };
  try {
    await assertPortIsFree(host, port);
    const isKept = dataDir !== 'memory';
    const folder = isKept ? dataDir : await mkdtemp(join(tmpdir(), 'orlenta-'));
    if (isKept) await mkdir(folder, { recursive: true });
    else opened.push(() => rm(folder, { recursive: true, force: true }));

    if (isKept && !databaseUrl) opened.push(await claimFolder(folder));
    const database = await openDatabase({
      url: databaseUrl,
      folder: isKept ? join(folder, 'database') : undefined,
    });
    opened.push(database.close);

    const url = () => {
      const { port } = app.server.address() as AddressInfo;
      return `http://${host === '0.0.0.0' ? 'localhost' : host}:${port}`;
    };
    const app = await buildApp({
      db: database.db,
      folder,
      staticDir,
      trustedProxy,
      publicUrl: () => publicUrl ?? url(),
    });
    opened.push(() => app.close());
    await app.remoteConfig.createWhenMissing();
    keepTidy(app);
    await app.listen({ host, port });
    return { url: url(), port: Number(new URL(url()).port), close };
  } catch (error) {
    await close();
    throw error;
  }
}
