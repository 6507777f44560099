/**
 * Turns the icons' drawings, which are mostly lines, into the filled outlines that the app draws.
 * npx tsx lumetra/scripts/icons/drawIcons.ts
 */
import { join } from 'node:path';

import { format, resolveConfig } from 'prettier';

import { writeGenerated } from '../../../scripts/lib/writeGenerated.mjs';
import { arrows } from './drawings/arrows';
import { brands, logos } from './drawings/brands';
import { controls } from './drawings/controls';
import type { Drawing } from './drawings/parts';
import { people } from './drawings/people';
import { things } from './drawings/things';
import { outline } from './outline';

const LINE = 2;
const DRAWN_ON = 24;
/** Widths of artwork spaces other than 20. Discs of 24 units hold a glyph as small as those of 32 do. */
const widths: Record<string, number> = {
  bowl: 24,
  forkAndKnife: 24,
  pms: 24,
  sparks: 21,
  gut: 16,
  blood: 15,
  highChange: 15,
  pmsFilled: 15,
  shoppingCart: 15,
};

async function rowOf(name: string, shapes: Drawing, scale: number): Promise<string> {
  const outlines = shapes.map((parts) => {
    const lines = parts.map((part) => (typeof part === 'string' ? { path: part, width: LINE } : part));
    return outline(lines, scale);
  });
  return `export const ${name} = ${JSON.stringify(await Promise.all(outlines))};`;
}

/** Each outline is an export of its own, so that the bundler can leave out those that no screen shows. */
async function write(group: string, drawings: Record<string, Drawing>, scaleOf: (name: string) => number) {
  const file = join(import.meta.dirname, `../../src/icons/outlines/${group}.ts`);
  const rows = Object.entries(drawings).map(([name, shapes]) => rowOf(name, shapes, scaleOf(name)));
  const source = `// Written by lumetra/scripts/icons/drawIcons.ts: change the drawings there.
    ${(await Promise.all(rows)).join('\n')}`;
  writeGenerated(file, await format(source, { ...(await resolveConfig(file)), filepath: file }));
}

async function main() {
  for (const [group, drawings] of Object.entries({ arrows, controls, people, things, brands }))
    await write(group, drawings, (name) => (widths[name] ?? 20) / DRAWN_ON);
  await write('logos', logos, () => 1);
}

void main();
