import { startServer } from '@orlenta/server';

import withoutPopUps from './support/withoutPopUps.json' with { type: 'json' };

/** The app as a test build, its gallery, and a back end that forgets everything at the end. */
const server = await startServer({
  host: 'localhost',
  port: Number(process.env.PORT),
  dataDir: 'memory',
  // Pop-ups would interrupt every test; their own tests turn them on.
  remoteConfig: withoutPopUps,
  staticDir: process.env.E2E_APP ?? 'dist/web-test',
});

for (const signal of ['SIGINT', 'SIGTERM'] as const) process.on(signal, () => void server.close());
