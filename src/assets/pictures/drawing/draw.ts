// Writes the app's pictures, all or those named: `npx tsx src/assets/pictures/drawing/draw.ts [name …]`
import { readdirSync, writeFileSync } from 'node:fs';
import { basename, join, resolve } from 'node:path';

import { format, resolveConfig } from 'prettier';

import { loadAreas } from './kit/areas';
import { componentModule } from './kit/component';
import type { Drawing } from './kit/nodes';
import { svgText } from './kit/svg';

const PICTURES = resolve(__dirname, '..');
const ILLUSTRATIONS = resolve(PICTURES, '../illustrations');

/** Pictures whose colour the caller may choose, with the one that they have otherwise. */
const TINTS: Record<string, string> = {
  IcAndroidColor: '#96A1B2',
  SvgLeftLeaf: '#58CC02',
  SvgRightLeaf: '#58CC02',
};

async function drawingsIn(room: string): Promise<Record<string, Drawing>> {
  const modules = await Promise.all(
    readdirSync(join(__dirname, room)).map((file) => import(`./${room}/${basename(file, '.ts')}`)),
  );
  return Object.assign({}, ...modules.map(({ drawings }) => drawings));
}

async function write(file: string, text: string) {
  writeFileSync(file, await format(text, { ...(await resolveConfig(file)), filepath: file }));
}

/** Writes the table of all pictures, so that none is missing and none keeps old proportions. */
async function writeIndex(pictures: Record<string, Drawing>) {
  const names = Object.keys(pictures).sort();
  await write(
    join(PICTURES, 'index.ts'),
    `// Written by drawing/draw.ts.
${names.map((name) => `import ${name} from './${name}.svg';`).join('\n')}

/** What an \`Image\` takes as its source. */
export const pictures = { ${names.join(', ')} };

/** Width divided by height. */
export const proportions: Record<keyof typeof pictures, number> = {
${names.map((name) => `${name}: ${pictures[name]!.width} / ${pictures[name]!.height},`).join('\n')}
};
`,
  );
}

async function draw(wanted: string[]) {
  await loadAreas();
  const isWanted = ([name]: [string, Drawing]) => !wanted.length || wanted.includes(name);
  const pictures = await drawingsIn('pictures');
  for (const [name, drawing] of Object.entries(pictures).filter(isWanted)) {
    const text = svgText(drawing);
    writeFileSync(join(PICTURES, `${name}.svg`), text);
    console.log(`${(text.length / 1000).toFixed(1).padStart(5)} kB  ${name}`);
  }
  await writeIndex(pictures);
  for (const [name, drawing] of Object.entries(await drawingsIn('illustrations')).filter(isWanted))
    await write(join(ILLUSTRATIONS, `${name}.tsx`), componentModule(name, drawing, TINTS[name]));
}

void draw(process.argv.slice(2));
