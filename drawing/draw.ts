// Writes the app's pictures, all or those named: `npx tsx drawing/draw.ts [name …]`
import { readdirSync } from 'node:fs';
import { basename, join, resolve } from 'node:path';

import { format, resolveConfig } from 'prettier';

import { isChecking, names, writeGenerated as write } from '../scripts/lib/writeGenerated.mjs';
import { loadPathLibrary } from './kit/areas';
import { blurred } from './kit/blur';
import { componentModule } from './kit/component';
import type { Drawing } from './kit/nodes';
import { svgText } from './kit/svg';

const PICTURES = resolve(__dirname, '../src/assets/pictures');
const ILLUSTRATIONS = resolve(PICTURES, '../illustrations');
const SHEET = resolve(PICTURES, '../../../gallery/parts/mascotSheet.svg');
const BADGES = resolve(__dirname, '../server/src/badges/pictures');
const PAGES = resolve(__dirname, '../server/src/discover/pages/assets');
const CONTENT = resolve(__dirname, '../server/content/pictures');
const IMAGES = resolve(PICTURES, '../images');
const THEMES = resolve(__dirname, '../server/src/motivation/pictures');
const BRAND = resolve(PICTURES, '../../startup/SplashScreen/assets');

/** Pictures whose colour the caller may choose, with their default colour. */
const TINTS: Record<string, string> = {
  IcAndroidColor: '#96A1B2',
  SvgLeftLeaf: '#58CC02',
  SvgRightLeaf: '#58CC02',
};

/** Pictures that are rendered blurred; width and blur are in pixels. */
const BLURRED: Record<string, { of: string; width: number; blur: number }> = {
  headerBackgroundBlurred: { of: 'headerBackground', width: 60, blur: 2 },
  headerBackgroundBlurredForIOS: { of: 'headerBackgroundForIOS', width: 600, blur: 2 },
};

async function drawingsIn(room: string): Promise<Record<string, Drawing>> {
  const modules = await Promise.all(
    readdirSync(join(__dirname, room))
      .filter((file) => /^\w+\.ts$/.test(file))
      .map((file) => import(`./${room}/${basename(file, '.ts')}`)),
  );
  return Object.assign({}, ...modules.map(({ drawings }) => drawings));
}

async function writeCode(file: string, text: string) {
  write(file, await format(text, { ...(await resolveConfig(file)), filepath: file }));
}

/** The table of all pictures, so that none is missing and none has a stale aspect ratio. */
function indexModule(drawings: Record<string, Drawing>): string {
  const names = [...new Set([...Object.keys(drawings), ...Object.keys(BLURRED)])].sort();
  const proportion = (name: string) => {
    const { width, height } = drawings[BLURRED[name]?.of ?? name]!;
    return `${name}: ${width} / ${height},`;
  };
  return `// Written by drawing/draw.ts.
${names.map((name) => `import ${name} from './${name}.${name in BLURRED ? 'webp' : 'svg'}';`).join('\n')}

/** What an \`Image\` takes as its source. */
export const pictures = { ${names.join(', ')} };

/** Width divided by height. */
export const proportions: Record<keyof typeof pictures, number> = {
${names.map(proportion).join('\n')}
};
`;
}

async function draw(wanted: string[]) {
  await loadPathLibrary();
  // A name with a folder, such as "months/May", is also selected by its folder or its last part.
  const isWanted = (name: string) => !wanted.length || name.split('/').some((part) => wanted.includes(part));

  if (isWanted('appIcon')) {
    const { appIcon, appIconForeground, notificationIcon, xmasIcon, xmasIconForeground } =
      await import('./appIcon');
    // They take the size of their container.
    const withoutSize = (icon: Drawing) => svgText(icon).replace(/ width="\d+" height="\d+"/, '');
    write(join(BRAND, 'OrlentaIcon.svg'), withoutSize(appIcon));
    write(join(PAGES, 'icon.svg'), withoutSize(appIcon));
    write(join(BRAND, 'OrlentaIconForeground.svg'), withoutSize(appIconForeground));
    write(join(IMAGES, 'appIconXmas.svg'), withoutSize(xmasIcon));
    write(join(IMAGES, 'appIconXmasForeground.svg'), withoutSize(xmasIconForeground));
    write(join(IMAGES, 'notificationIcon.svg'), withoutSize(notificationIcon));
  }

  if (isWanted('mascotSheet')) {
    const { mascotSheet } = await import('./mascotSheet');
    write(SHEET, svgText(mascotSheet));
  }

  if (isWanted('badges')) {
    const { badgeDrawings } = await import('./badges/medals');
    for (const [name, badge] of Object.entries(badgeDrawings()))
      write(join(BADGES, `${name}.svg`), svgText(badge));
  }

  if (!isChecking) {
    const { renderTheme, themes } = await import('./themes/render');
    for (const id of Object.keys(themes).filter((id) => isWanted(`themes/${id}`)))
      for (const [file, picture] of Object.entries(await renderTheme(id))) write(join(THEMES, file), picture);
  }

  for (const [name, drawing] of Object.entries(await drawingsIn('content')))
    if (isWanted(`content/${name}`)) write(join(CONTENT, `${name}.svg`), svgText(drawing));

  const drawings = await drawingsIn('pictures');
  for (const [name, drawing] of Object.entries(drawings))
    if (isWanted(name) && !(name in BLURRED)) write(join(PICTURES, `${name}.svg`), svgText(drawing));
  for (const [name, { of, width, blur }] of Object.entries(BLURRED))
    if (isWanted(name) && !isChecking)
      write(join(PICTURES, `${name}.webp`), await blurred(drawings[of]!, width, blur));
  await writeCode(join(PICTURES, 'index.ts'), indexModule(drawings));

  for (const [name, drawing] of Object.entries(await drawingsIn('illustrations')))
    if (isWanted(name))
      await writeCode(join(ILLUSTRATIONS, `${name}.tsx`), componentModule(name, drawing, TINTS[name]));
}

void draw(names);
