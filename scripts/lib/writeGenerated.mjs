import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, relative } from 'node:path';

import { root } from './run.mjs';

const CHECK = '--check';

/** With `--check`, a generator only compares, and leaves out the pictures that take long to render. */
export const isChecking = process.argv.includes(CHECK);

/** What the generator is called with. */
export const names = process.argv.slice(2).filter((name) => name !== CHECK);

/** Writes a generated file, or says that it differs from what its generator makes. */
export function writeGenerated(file, content) {
  if (!isChecking) {
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, content);
    console.log(`${(content.length / 1000).toFixed(1).padStart(5)} kB  ${relative(root, file)}`);
  } else if (!existsSync(file) || readFileSync(file, 'utf8') !== content) {
    console.error(`${relative(root, file)} differs from what its generator writes`);
    process.exitCode = 1;
  }
}
