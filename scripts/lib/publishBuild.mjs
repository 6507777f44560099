import { mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';

/** Written last, so that it exists only beside a complete build. */
const STAMP = '.built';
/** Open tabs still load files of earlier builds. Each file stays for this many updates after its last build. */
const KEPT_UPDATES = 5;

/** What the published build was made from, and how many updates ago each leftover file was replaced. */
function readStamp(folder) {
  try {
    return JSON.parse(readFileSync(join(folder, STAMP), 'utf8'));
  } catch {
    return {}; // there is no build
  }
}

/** The fingerprint of the build in the folder; undefined without one. */
export const publishedFingerprint = (folder) => readStamp(folder).fingerprint;

const filesIn = (folder) =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => relative(folder, join(entry.parentPath, entry.name)));

/** The page names the other files, so it has to follow them. */
const order = (name) => ['index.html', STAMP].indexOf(name);

/** Moves a finished build into the folder that is being served, and deletes what no open tab needs any more. */
export function publishBuild(built, served, fingerprint) {
  mkdirSync(served, { recursive: true });
  const { leftovers: known = {} } = readStamp(served);
  const current = new Set([...filesIn(built), STAMP]);
  const leftovers = filesIn(served)
    .filter((name) => !current.has(name))
    .map((name) => [name, (known[name] ?? 0) + 1]);
  const kept = leftovers.filter(([, updates]) => updates <= KEPT_UPDATES);
  writeFileSync(join(built, STAMP), JSON.stringify({ fingerprint, leftovers: Object.fromEntries(kept) }));

  for (const name of [...current].sort((a, b) => order(a) - order(b))) {
    mkdirSync(dirname(join(served, name)), { recursive: true });
    renameSync(join(built, name), join(served, name));
  }
  for (const [name, updates] of leftovers)
    if (updates > KEPT_UPDATES) rmSync(join(served, name), { force: true });
}
