import { networkInterfaces } from 'node:os';
import { join } from 'node:path';

import { startServer } from './index';
import { readSettings } from './settings';

const addressInNetwork = () =>
  Object.values(networkInterfaces())
    .flat()
    .find((address) => address?.family === 'IPv4' && !address.internal)?.address;

function explain(error: unknown, port?: number) {
  const { code, message, syscall } = error as NodeJS.ErrnoException;
  if (code === 'EADDRINUSE') return `Port ${port} is taken. Choose another one, for example PORT=4301.`;
  if (code === 'EACCES' && syscall === 'listen')
    return `Port ${port} needs more rights than this user has. Choose one above 1023.`;
  return `Orlenta could not start: ${message}`;
}

let port: number | undefined;
try {
  const settings = readSettings(process.env);
  port = settings.port;
  const server = await startServer(settings);
  console.log(`Orlenta is ready: ${server.url}`);
  const phoneAddress = settings.host === '0.0.0.0' && addressInNetwork();
  if (phoneAddress) console.log(`On a phone in the same network: http://${phoneAddress}:${server.port}`);
  if (!settings.smtp)
    console.log(`Without SMTP_URL and MAIL_FROM, mails stay in ${join(settings.dataDir, 'outbox')}`);

  const end = () => server.close().then(() => process.exit(0));
  process.once('SIGINT', end);
  process.once('SIGTERM', end);
} catch (error) {
  console.error(explain(error, port));
  // An embedded database that could not open, for example on a full disk, would keep the process running.
  process.exit(1);
}
