/**
 * A back end whose clock the parent process sets. The first message is its remote configuration and start time, and is
 * answered with its address; every later one is a new time.
 */
import { once } from 'node:events';

import { startServer } from '@orlenta/server';

const [{ time, remoteConfig }] = await once(process, 'message');

const RealDate = Date;
let offsetMs = time - RealDate.now();
const now = () => RealDate.now() + offsetMs;
globalThis.Date = new Proxy(RealDate, {
  construct: (target, args, newTarget) => Reflect.construct(target, args.length ? args : [now()], newTarget),
  get: (target, key) => (key === 'now' ? now : Reflect.get(target, key)),
});

const server = await startServer({
  host: 'localhost',
  port: 0,
  dataDir: 'memory',
  remoteConfig,
  staticDir: process.env.E2E_APP ?? 'dist/web-test',
});
process.on('message', (newTime: number) => {
  offsetMs = newTime - RealDate.now();
  process.send!('set');
});
process.on('disconnect', () => void server.close());
process.send!(server.url);
