// Writes the app's animation documents, all or those whose names start so: `npx tsx scripts/drawing/animate.ts [name …]`
import { mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { basename, dirname, join, resolve } from 'node:path';

import { loadAreas } from './kit/areas';
import { lottieDocument } from './kit/lottie';
import type { Drawing } from './kit/nodes';

interface Animation {
  drawing: Drawing;
  seconds: number;
  hasLettering?: boolean;
}

/** What a document may weigh, in bytes. */
const LIMIT = 30_000;
/** Words are stored as outlines, which may weigh this much more. */
const LETTERING_LIMIT = 30_000;

async function animate(wanted: string[]) {
  await loadAreas();
  for (const file of readdirSync(join(__dirname, 'animations'))) {
    const { animations }: { animations: Record<string, Animation> } = await import(
      `./animations/${basename(file, '.ts')}`
    );
    for (const [name, { drawing, seconds, hasLettering }] of Object.entries(animations)) {
      if (wanted.length && !wanted.some((start) => basename(name).startsWith(start))) continue;
      const text = JSON.stringify(lottieDocument(drawing, seconds));
      if (text.length > LIMIT + (hasLettering ? LETTERING_LIMIT : 0))
        throw new Error(`${name} has grown to ${text.length} bytes.`);
      const path = resolve(__dirname, '../../src/assets/animations', `${name}.json`);
      mkdirSync(dirname(path), { recursive: true });
      writeFileSync(path, `${text}\n`);
      console.log(`${(text.length / 1000).toFixed(1).padStart(5)} kB  ${name}`);
    }
  }
}

void animate(process.argv.slice(2));
