// Writes the app's animation documents, all or those whose names start so: `npx tsx drawing/animate.ts [name …]`
import { readdirSync } from 'node:fs';
import { basename, join, resolve } from 'node:path';

import { names, writeGenerated } from '../scripts/lib/writeGenerated.mjs';
import { loadPathLibrary } from './kit/areas';
import { lottieDocument } from './kit/lottie';
import type { Drawing } from './kit/nodes';

interface Animation {
  drawing: Drawing;
  seconds: number;
  hasLettering?: boolean;
}

/** The size budget of a document. */
const MAX_DOCUMENT_BYTES = 30_000;
/** The extra budget for text, which is stored as outlines. */
const MAX_LETTERING_BYTES = 30_000;

async function animate(wanted: string[]) {
  await loadPathLibrary();
  const files = readdirSync(join(__dirname, 'animations')).filter((file) => /^\w+\.ts$/.test(file));
  for (const file of files) {
    const { animations }: { animations: Record<string, Animation> } = await import(
      `./animations/${basename(file, '.ts')}`
    );
    for (const [name, { drawing, seconds, hasLettering }] of Object.entries(animations)) {
      if (wanted.length && !wanted.some((start) => basename(name).startsWith(start))) continue;
      const text = JSON.stringify(lottieDocument(drawing, seconds));
      if (text.length > MAX_DOCUMENT_BYTES + (hasLettering ? MAX_LETTERING_BYTES : 0))
        throw new Error(`${name} has grown to ${text.length} bytes.`);
      writeGenerated(resolve(__dirname, '../src/assets/animations', `${name}.json`), `${text}\n`);
    }
  }
}

void animate(names);
