import { cpSync, existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { totalmem } from 'node:os';
import { basename, dirname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

import { findLicenceProblem, licencePage } from '../licences/licencePage.mjs';
import { fingerprintOf } from './fingerprint.mjs';
import { publishBuild, publishedFingerprint } from './publishBuild.mjs';
import { root, run, scriptOf, stopAfter } from './run.mjs';

/** Everything that decides what the bundler makes of the app, besides the installed packages. */
const SOURCES = [
  ...['index.ts', 'app.json', 'app.config.js', 'babel.config.js', 'metro.config.js', 'tsconfig.json'],
  ...['package.json', 'package-lock.json', 'NOTICE.md'],
  ...['.env', '.env.local', '.env.production', '.env.production.local'],
  ...['scripts/bundling', 'scripts/licences', 'scripts/lib/build.mjs'],
  ...['public', 'src', 'lumetra', 'platform', 'contract', 'native'],
];
const GALLERY = 'gallery';

const currentFingerprint = (project, env) =>
  fingerprintOf(root, project === '.' ? SOURCES : [...SOURCES, project], { ...process.env, ...env });

async function compress(folder) {
  const files = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && /\.(js|css|html|json|svg|ttf)$/.test(entry.name))
    .map((entry) => join(entry.parentPath, entry.name));
  await Promise.all(
    files.map(async (file) => {
      const text = readFileSync(file);
      const params = { [constants.BROTLI_PARAM_SIZE_HINT]: text.length };
      writeFileSync(`${file}.br`, await promisify(brotliCompress)(text, { params }));
      writeFileSync(`${file}.gz`, await promisify(gzip)(text, { level: 9 }));
    }),
  );
}

function isRunning(pid) {
  try {
    return process.kill(pid, 0);
  } catch (error) {
    return error.code === 'EPERM';
  }
}

/** A folder beside `target` for this process alone. Those that killed builds have left are removed. */
function folderForBuild(target) {
  const parent = dirname(target);
  const prefix = `${basename(target)}.building-`;
  const others = existsSync(parent) ? readdirSync(parent).filter((name) => name.startsWith(prefix)) : [];
  for (const name of others) {
    const pid = Number(name.slice(prefix.length));
    if (pid === process.pid || !isRunning(pid)) rmSync(join(parent, name), { recursive: true, force: true });
  }
  return join(parent, prefix + process.pid);
}

/** A container can have less than its machine. */
const memoryBytes = Math.min(totalmem(), process.constrainedMemory() || Infinity);
/** The bundler needs 2 GB, of which the system keeps a part for itself. */
const hasLittleMemory = memoryBytes < 1.8e9;
/**
 * Node.js itself would only use half of a small machine's memory, which is too little for the bundler. On others, more room
 * for new objects saves a fifth of the time.
 */
const heapOption =
  memoryBytes < 8e9
    ? `--max-old-space-size=${Math.floor((0.75 * memoryBytes) / 2 ** 20)}`
    : '--max-semi-space-size=64';

/** Runs a command of Expo that bundles the app. */
export const runBundler = (args, options) =>
  run(process.execPath, [heapOption, scriptOf('expo'), ...args], { quiet: true, ...options });

/** Bundles the app, or the project in the folder `project`, for a browser, with compressed copies. */
export async function buildWeb({ project = '.', folder = 'dist/web', env = {} } = {}) {
  const isApp = project === '.';
  const problem = isApp && findLicenceProblem();
  if (problem) return { code: 1, output: problem };

  // Taken before the build, so that a source which is edited during it leads to another one.
  const fingerprint = currentFingerprint(project, env);
  const target = join(root, folder);
  const built = folderForBuild(target);
  const packages = `${built}.json`;
  try {
    const result = await runBundler(['export', '--platform', 'web', '--output-dir', built], {
      cwd: join(root, project),
      // Test runners and servers have a NODE_ENV of their own, and Expo would take it over.
      env: { ...env, NODE_ENV: 'production', CI: '1', BUNDLED_PACKAGES: packages },
    });
    if (result.code !== 0) return result;
    if (isApp) {
      const bundled = JSON.parse(readFileSync(packages, 'utf8'));
      const problem = findLicenceProblem(bundled);
      if (problem) return { code: 1, output: problem };
      writeFileSync(join(built, 'licences.html'), licencePage(bundled));
    }
    await compress(built);
    publishBuild(built, target, fingerprint);
    return result;
  } catch (error) {
    // The disk is full, or a folder belongs to another user.
    if (error.syscall) return { code: 1, output: error.message };
    throw error;
  } finally {
    for (const path of [built, packages]) rmSync(path, { recursive: true, force: true });
  }
}

/** Builds the design-system gallery into the folder of a built app. */
export async function buildGallery(folder) {
  cpSync(join(root, 'public'), join(root, GALLERY, 'public'), { recursive: true });
  return buildWeb({ project: GALLERY, folder: `${folder}/${GALLERY}` });
}

/** Builds unless the existing output was made from the same sources with the same settings. */
async function buildWhenStale(what, folder, project, build) {
  if (publishedFingerprint(join(root, folder)) === currentFingerprint(project)) return;
  console.log(`Building the ${what} …`);
  const { code, output } = await build();
  if (code !== 0) {
    const advice = hasLittleMemory ? ' It needs 2 GB of memory: see docs/operations.md.' : '';
    stopAfter(output, `The ${what} could not be built`, advice);
  }
  console.log(`The ${what} is built.`);
}

export const buildWebWhenStale = () => buildWhenStale('app', 'dist/web', '.', buildWeb);

export const buildGalleryWhenStale = () =>
  buildWhenStale('gallery', `dist/web/${GALLERY}`, GALLERY, () => buildGallery('dist/web'));
