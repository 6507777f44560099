import { buildWebWhenStale } from './lib/build.mjs';
import { installPackages } from './lib/install.mjs';
import { run } from './lib/run.mjs';

/** What the back end reads. Other files beside them may hold passwords. */
const SERVED = ['package.json', 'tsconfig.json', 'server', 'contract', 'node_modules', 'dist'];

process.umask(0o022);
await installPackages();
await buildWebWhenStale();
// The back end runs as a user of its own. With a strict umask, Git and earlier builds leave files that it cannot read.
await run('chmod', ['a+rx', '.'], { quiet: true });
await run('chmod', ['-R', 'a+rX', ...SERVED], { quiet: true });
console.log('The packages and the web app are up to date.');
