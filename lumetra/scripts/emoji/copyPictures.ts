/**
 * Copies the emoji pictures that the app shows out of @lobehub/fluent-emoji-3d and writes the tables that name them.
 * Needs ImageMagick: npx tsx lumetra/scripts/emoji/copyPictures.ts
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';

import { isChecking, writeGenerated } from '../../../scripts/lib/writeGenerated.mjs';
import { characters, endInEmoji, fileNames, stickers } from './characters';

const root = join(import.meta.dirname, '../../..');
const source = join(root, 'node_modules/@lobehub/fluent-emoji-3d/assets');

/** 48 units in the widest phone frame at three pixels a unit. */
const EMOJI_SIDE = 168;
/** The sticker sheet draws 98 units, more than the source has. */
const STICKER_SIDE = 256;

const words = (options: string) => options.split(' ');
const whiteRim = words(
  '-background none -gravity center -extent 276x276 ( +clone -alpha extract -morphology Dilate Disk:9.5 -background white -alpha shape ) +swap -composite',
);
const withoutColour = words('-modulate 100,0');

function originalOf(character: string): string[] {
  const points = [...character].map((part) => part.codePointAt(0)!.toString(16).padStart(4, '0'));
  if (points.length === 2 && points[0] === points[1]) {
    const half = [join(source, `${points[0]}.webp`), ...words('-trim +repage -resize 150x150')];
    return words('-size 256x256 xc:none')
      .concat('(', half, ')', words('-gravity northwest -geometry +14+8 -composite'))
      .concat('(', half, ')', words('-gravity southeast -geometry +14+8 -composite'));
  }
  return [join(source, `${points.join('-')}.webp`)];
}

function draw(character: string, side: number, file: string, changes: string[] = []): void {
  const output = ['-resize', `${side}x${side}`, '-quality', '85', '-define', 'webp:method=6', file];
  execFileSync('convert', [...originalOf(character), ...changes, ...output]);
}

interface Picture {
  key: string;
  file: string;
  character: string;
  changes?: string[];
}

/** Draws the pictures into a folder whose index holds them in a table. */
function fill(folder: string, table: string, side: number, pictures: Picture[]): void {
  if (!isChecking) {
    rmSync(folder, { recursive: true, force: true });
    mkdirSync(folder, { recursive: true });
    for (const { file, character, changes } of pictures) draw(character, side, join(folder, file), changes);
  }
  writeTable(folder, table, pictures);
}

function writeTable(folder: string, table: string, pictures: Picture[]): void {
  const rows = pictures.map(({ key, file }) => `  ${key}: require('./${file}'),\n`);
  writeGenerated(
    join(folder, 'index.ts'),
    `/* eslint-disable @typescript-eslint/no-require-imports -- an import for each would double this table in the bundle */
import type { ImageSourcePropType } from 'react-native';

/** Written by lumetra/scripts/emoji/copyPictures.ts. */
export const ${table} = {
${rows.join('')}} satisfies Record<string, ImageSourcePropType>;
`,
  );
}

const capitalised = (key: string) => key.charAt(0).toUpperCase() + key.slice(1);

function emojiPicture(key: string, character: string): Picture {
  const name = fileNames[key] ?? `ic${capitalised(key)}${endInEmoji.has(key) ? 'Emoji' : ''}`;
  const changes = key.includes('Sticker') ? whiteRim : [];
  return {
    key,
    file: `${name}.webp`,
    character,
    changes: key.endsWith('Disabled') ? [...changes, ...withoutColour] : changes,
  };
}

fill(
  join(root, 'lumetra/src/emoji/pictures'),
  'pictures',
  EMOJI_SIDE,
  Object.entries(characters).map(([key, character]) => emojiPicture(key, character)),
);
fill(
  join(root, 'src/assets/stickers'),
  'stickerPictures',
  STICKER_SIDE,
  Object.entries(stickers).map(([id, character]) => ({
    key: `${id}Sticker`,
    file: `${id}.webp`,
    character,
    changes: whiteRim,
  })),
);
