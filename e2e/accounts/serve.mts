import { startServer } from '@orlenta/server';
import { startFakeProviders } from '@orlenta/server/src/testing/fakeProviders';

import withoutPopUps from '../support/withoutPopUps.json' with { type: 'json' };

/** A back end whose mails can be read in `DATA_DIR`, and fake sign-in providers. Prints its address. */
const provider = await startFakeProviders();
const server = await startServer({
  host: 'localhost',
  port: 0,
  dataDir: process.env.DATA_DIR!,
  staticDir: process.env.E2E_APP ?? 'dist/web-test',
  remoteConfig: withoutPopUps,
  providers: provider.settings,
});
console.log(server.url);

process.on('SIGTERM', () => void server.close().then(provider.close));
