import type { AddressInfo } from 'node:net';

import { buildApp } from './app';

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
}

export interface RunningServer {
  url: string;
  port: number;
  close(): Promise<void>;
}

export async function startServer(options: ServerOptions): Promise<RunningServer> {
  const app = await buildApp(options);
  await app.listen({ host: options.host, port: options.port });
  const { port } = app.server.address() as AddressInfo;
  const name = options.host === '0.0.0.0' ? 'localhost' : options.host;
  return { url: `http://${name}:${port}`, port, close: () => app.close() };
}
