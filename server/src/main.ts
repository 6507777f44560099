import { networkInterfaces } from 'node:os';
import { join } from 'node:path';

import { explainFailedStart } from './explainFailedStart';
import { type ServerOptions, startServer } from './index';
import { listensEverywhere } from './localAddress';
import { readSettings, webDirOf } from './settings';

const addressInNetwork = () =>
  Object.values(networkInterfaces())
    .flat()
    .find((address) => address?.family === 'IPv4' && !address.internal)?.address;

let settings: ServerOptions | undefined;
try {
  settings = readSettings(process.env);
  const server = await startServer(settings);
  console.log(`Orlenta is ready: ${server.url}`);
  const phoneAddress = listensEverywhere(settings.host) && addressInNetwork();
  if (phoneAddress) console.log(`On a phone in the same network: http://${phoneAddress}:${server.port}`);
  if (!settings.staticDir)
    console.log(
      `Browsers get no app here: ${webDirOf(process.env)} holds none. Run \`npm run build\`, and start again.`,
    );
  if (!settings.smtp)
    console.log(`Without SMTP_URL and MAIL_FROM, mails stay in ${join(settings.dataDir, 'outbox')}`);

  const end = () => server.close().then(() => process.exit(0));
  process.once('SIGINT', end);
  process.once('SIGTERM', end);
} catch (error) {
  console.error(await explainFailedStart(error as Error, settings));
  // An embedded database that could not open, for example on a full disk, would keep the process running.
  process.exit(1);
}
