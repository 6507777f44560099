import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Hidden files, and the copies that editors write beside a file, such as `de.ts~` and `#de.ts#`. */
const IGNORED = /^([.#]|node_modules$)|~$/;

/** Whatever Expo, Metro, Babel and our own configuration read while they build. */
const SETTING = /^(EXPO_|(PLAIN_BUNDLE|BABEL_ENV)$)/;

/** A file, or all files of a folder, by name; nothing when it doesn't exist. */
function* filesAt(root, path) {
  try {
    yield [path, readFileSync(join(root, path))];
  } catch (error) {
    if (error.code === 'ENOENT') return;
    if (error.code !== 'EISDIR') throw error;
    for (const name of readdirSync(join(root, path)).sort())
      if (!IGNORED.test(name)) yield* filesAt(root, `${path}/${name}`);
  }
}

/** A digest of everything that decides what a build becomes: the contents of its sources, and the settings. */
export function fingerprintOf(root, sources, env) {
  const settings = Object.entries(env).filter(([name]) => SETTING.test(name));
  const digest = createHash('sha256').update(JSON.stringify(settings.sort()));
  for (const source of sources)
    for (const [path, content] of filesAt(root, source))
      digest.update(JSON.stringify([path, content.length])).update(content);
  return digest.digest('hex');
}
