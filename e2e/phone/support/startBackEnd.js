const { spawn } = require('node:child_process');
const { resolve } = require('node:path');

const withoutPopUps = require('../../support/withoutPopUps.json');

const SCRIPT = `
  import { startServer } from '@orlenta/server';
  const remoteConfig = ${JSON.stringify(withoutPopUps)};
  const server = await startServer({ host: 'localhost', port: 0, dataDir: 'memory', remoteConfig });
  process.on('disconnect', () => process.exit());
  process.send(server.url);`;

/** Starts one in-memory back end for the whole run. It exits together with this process. */
module.exports = async function startBackEnd() {
  const server = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', SCRIPT], {
    cwd: resolve(__dirname, '../../..'),
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  process.env.EXPO_PUBLIC_SERVER_URL = await new Promise((resolve, reject) => {
    server.once('message', resolve);
    server.once('exit', () => reject(new Error('The back end did not start.')));
  });
};
