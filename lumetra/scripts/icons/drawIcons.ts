/**
 * Turns the icons' drawings, which are mostly lines, into the filled outlines that the app draws.
 * npx tsx lumetra/scripts/icons/drawIcons.ts
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { format, resolveConfig } from 'prettier';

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

async function rowOf(name: string, shapes: Drawing, scale: number): Promise<string> {
  const outlines = shapes.map((parts) => {
    const lines = parts.map((part) => (typeof part === 'string' ? { path: part, width: LINE } : part));
    return outline(lines, scale);
  });
  return `${name}: ${JSON.stringify(await Promise.all(outlines))},`;
}

async function main() {
  const icons = { ...arrows, ...controls, ...people, ...things, ...brands };
  const rows = await Promise.all([
    ...Object.entries(icons).map(([name, shapes]) => rowOf(name, shapes, (widths[name] ?? 20) / DRAWN_ON)),
    ...Object.entries(logos).map(([name, shapes]) => rowOf(name, shapes, 1)),
  ]);
  const file = join(import.meta.dirname, '../../src/icons/outlines.ts');
  const source = `/** Written by lumetra/scripts/icons/drawIcons.ts: change the drawings there. */
    export const outlines = {${rows.sort().join('')}};`;
  writeFileSync(file, await format(source, { ...(await resolveConfig(file)), filepath: file }));
}

void main();
