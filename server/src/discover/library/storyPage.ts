import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';

import type { Font } from 'fontkit';

const WIDTH = 375;
const HEIGHT = 734;
/** Tall screens cut off up to 24 at each side. */
const MARGIN = 44;
/** Short screens cut off the top of a page, and the player's header lies below that. */
const TEXT_TOP = 160;
const TEXT_GAP = 14;

const STYLES = {
  heading: { file: '700Bold/Inter_700Bold.ttf', size: 27, lineHeight: 33 },
  text: { file: '500Medium/Inter_500Medium.ttf', size: 18, lineHeight: 26 },
};

export interface StoryPageContent {
  /** A square SVG picture whose first fill is its background. */
  picture: string;
  heading: string;
  text: string;
}

/** Everything besides its content that a page's look depends on. */
export const STORY_PAGE_LAYOUT = { WIDTH, HEIGHT, MARGIN, TEXT_TOP, TEXT_GAP, STYLES };

async function loadFont(file: string): Promise<Font> {
  const { create } = await import('fontkit');
  const path = createRequire(import.meta.url).resolve(`@expo-google-fonts/inter/${file}`);
  return create(await readFile(path)) as Font;
}

function wrap(text: string, fits: (line: string) => boolean): string[] {
  const lines: string[] = [];
  for (const word of text.split(' ')) {
    const longer = `${lines.at(-1)} ${word}`;
    if (lines.length > 0 && fits(longer)) lines[lines.length - 1] = longer;
    else lines.push(word);
  }
  return lines;
}

/** Phones draw text elements of an SVG file badly or not at all, so the letters are outlines. */
async function outlines(text: string, { file, size, lineHeight }: typeof STYLES.text, top: number) {
  const font = await loadFont(file);
  const scale = size / font.unitsPerEm;
  const lines = wrap(text, (line) => font.layout(line).advanceWidth * scale <= WIDTH - 2 * MARGIN);
  const paths = lines.map((line, row) => {
    const { glyphs, positions } = font.layout(line);
    let x = 0;
    const letters = glyphs.map((glyph, index) => {
      const letter = glyph.path.translate(x, 0).toSVG();
      x += positions[index]!.xAdvance;
      return letter;
    });
    const baseline = top + row * lineHeight + size;
    return `<path transform="matrix(${scale} 0 0 ${-scale} ${MARGIN} ${baseline})" d="${letters.join('')}"/>`;
  });
  return { svg: paths.join(''), bottom: top + lines.length * lineHeight };
}

function isDark(color: string): boolean {
  const [red = 0, green = 0, blue = 0] = color.match(/\w\w/g)!.map((part) => parseInt(part, 16));
  return 0.3 * red + 0.59 * green + 0.11 * blue < 128;
}

/** One page of a story: the text above, the picture below, on the picture's background colour. */
export async function drawStoryPage({ picture, heading, text }: StoryPageContent): Promise<string> {
  const background = /fill="(#\w{6})"/.exec(picture)?.[1] ?? '#FFFFFF';
  const [, side = WIDTH] = /viewBox="0 0 ([\d.]+)/.exec(picture) ?? [];
  const shapes = picture.replace(/^.*?<svg[^>]*>|<\/svg>\s*$/gs, '');
  const headingBlock = await outlines(heading, STYLES.heading, TEXT_TOP);
  const textBlock = await outlines(text, STYLES.text, headingBlock.bottom + TEXT_GAP);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 ${WIDTH} ${HEIGHT}">
<rect width="${WIDTH}" height="${HEIGHT}" fill="${background}"/>
<g stroke-linecap="round" stroke-linejoin="round" transform="translate(0 ${HEIGHT - WIDTH}) scale(${WIDTH / Number(side)})">${shapes}</g>
<g fill="${isDark(background) ? '#FFFFFF' : '#242E42'}">${headingBlock.svg}${textBlock.svg}</g>
</svg>`;
}
