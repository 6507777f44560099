import { chmod, mkdir, mkdtemp, rm, stat } from 'node:fs/promises';
import { type AddressInfo, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { type AppSettings, buildApp } from './app';
import { endAbandonedRestores } from './backup/workFolder';
import { claimFolder } from './database/claimFolder';
import { type Database, openDatabase } from './database/openDatabase';
import { localAddress } from './localAddress';
import { deliverMail, type SmtpSettings } from './mail/deliverMail';
import { startHousekeeping } from './operations/housekeeping';

export interface ServerOptions extends AppSettings {
  host: string;
  /** 0 takes any free port. */
  port: number;
  /** The folder for persistent data; 'memory' keeps nothing after the server stops. */
  dataDir: string | 'memory';
  /** A PostgreSQL server in place of the embedded database. */
  databaseUrl?: string;
  /** Where users reach this server, for links in mails; by default where it listens. */
  publicUrl?: string;
  /** Without it, mails stay in the outbox folder. */
  smtp?: SmtpSettings;
  /** The documents with which a new data folder's remote configuration starts. */
  remoteConfig?: object;
}

export interface RunningServer {
  url: string;
  port: number;
  /** For tests and benchmarks, which set up what would take too long through the API. */
  db: Database;
  close(): Promise<void>;
}

/** Checked before anything is opened, because a taken port most likely means that this server is already running. */
const assertPortIsFree = (host: string, port: number) =>
  new Promise<void>((done, fail) => {
    const probe = createServer().on('error', fail);
    probe.listen(port, host, () => probe.close(() => done()));
  });

/** The database's own files are readable by everybody who can enter the folder. */
async function makePrivateFolder(folder: string): Promise<void> {
  await mkdir(folder, { recursive: true, mode: 0o700 });
  await chmod(folder, 0o700);
}

/** Files that root has written would keep the folder's owner from starting the database again. */
async function refuseRootInFolderOfOthers(folder: string): Promise<void> {
  const owner = (await stat(folder).catch(() => undefined))?.uid;
  if (owner && process.getuid?.() === 0)
    throw new Error(`${folder} belongs to another user (${owner}); start Orlenta as that user, not as root.`);
}

export async function startServer(options: ServerOptions): Promise<RunningServer> {
  const { host, port, dataDir, databaseUrl, publicUrl, smtp, remoteConfig, ...appSettings } = options;
  const opened: (() => unknown)[] = [];
  const close = async () => {
    for (const closeOne of opened.splice(0).reverse()) await closeOne();
  };
  try {
    await assertPortIsFree(host, port);
    const isKept = dataDir !== 'memory';
    const folder = isKept ? dataDir : await mkdtemp(join(tmpdir(), 'orlenta-'));
    if (isKept) await makePrivateFolder(folder);
    else opened.push(() => rm(folder, { recursive: true, force: true }));

    const databaseFolder = isKept && !databaseUrl ? join(folder, 'database') : undefined;
    if (databaseFolder) {
      opened.push(await claimFolder(folder));
      // Without the database that a killed restore has moved away, a start would create an empty one.
      await endAbandonedRestores(folder, { isClaimed: true });
      await refuseRootInFolderOfOthers(databaseFolder);
    } else if (isKept) await endAbandonedRestores(folder);
    const database = await openDatabase({ url: databaseUrl, folder: databaseFolder });
    opened.push(database.close);

    const listeningPort = () => (app.server.address() as AddressInfo).port;
    const url = () => localAddress(host, listeningPort());
    const app = await buildApp({
      ...appSettings,
      db: database.db,
      databaseFolder,
      folder,
      sendsMail: smtp !== undefined,
      publicUrl: (request) => publicUrl ?? (request ? `${request.protocol}://${request.host}` : url()),
    });
    opened.push(() => app.close());
    await app.remoteConfig.createWhenMissing(remoteConfig);
    // Its mistakes are logged now, and not when the first app asks.
    await app.remoteConfig.read();
    startHousekeeping(app, { isEmbedded: !databaseUrl });
    if (smtp) deliverMail(app, smtp);
    await app.listen({ host, port });
    return { url: url(), port: listeningPort(), db: database.db, close };
  } catch (error) {
    await close();
    throw error;
  }
}
