/**
 * Turns the icons' drawings, which are mostly lines, into the filled outlines that the app draws.
 * npx tsx lumetra/scripts/icons/drawIcons.ts
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { arrows } from './drawings/arrows';
import { brands, logos } from './drawings/brands';
import { controls } from './drawings/controls';
import type { Drawing } from './drawings/parts';
import { people } from './drawings/people';
import { things } from './drawings/things';
import { outline } from './outline';

const LINE = 2;
const DRAWN_ON = 24;
/** Icons whose artwork space is not 20 units wide. Discs of 24 units hold a glyph as small as those of 32 do. */
const widths: Record<string, number> = {
  IcBowl: 24,
  IcForkAndKnife: 24,
  IcPms: 24,
  IcSparks: 21,
  IcGut: 16,
  IcCircularBlood: 15,
  IcCircularHighChange: 15,
  IcCircularPmsFilled: 15,
  IcCircularShoppingCart: 15,
};

async function outlines(
  drawings: Record<string, Drawing>,
  scaleOf: (name: string) => number,
): Promise<string[]> {
  const rows = Object.entries(drawings).map(async ([name, shapes]) => {
    const paths = shapes.map((parts) =>
      outline(
        parts.map((part) => (typeof part === 'string' ? { path: part, width: LINE } : part)),
        scaleOf(name),
      ),
    );
    return `  ${name}: ['${(await Promise.all(paths)).join("', '")}'],\n`;
  });
  return Promise.all(rows);
}

async function main() {
  const icons = { ...arrows, ...controls, ...people, ...things, ...brands };
  const rows = [
    ...(await outlines(icons, (name) => (widths[name] ?? 20) / DRAWN_ON)),
    ...(await outlines(logos, () => 1)),
  ];
  writeFileSync(
    join(import.meta.dirname, '../../src/icons/outlines.ts'),
    `/** Written by lumetra/scripts/icons/drawIcons.ts: change the drawings there. */\nexport const outlines = {\n${rows.sort().join('')}};\n`,
  );
}

void main();
