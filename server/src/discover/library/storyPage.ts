import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';

import type { Font } from 'fontkit';

import { embedPicture } from './storyPicture';

const WIDTH = 375;
const HEIGHT = 734;
/** Tall screens cut off up to 24 at each side. */
const MARGIN = 44;
/** Short screens cut off the top of a page, and the player's header lies below that. */
const TEXT_TOP = 160;
const TEXT_GAP = 14;
/** Lines may become this much narrower than the page, in these steps, to be of similar length. */
const BALANCE = { narrowest: 0.6, step: 0.05 };

const SIZES = {
  heading: { size: 27, lineHeight: 33 },
  text: { size: 18, lineHeight: 26 },
};

interface Letters {
  heading: string;
  text: string;
  /** The OpenType name of a right-to-left script. */
  rightToLeftScript?: string;
}

const INTER: Letters = {
  heading: 'inter/700Bold/Inter_700Bold.ttf',
  text: 'inter/500Medium/Inter_500Medium.ttf',
};
const M_PLUS: Letters = {
  heading: 'm-plus-1p/700Bold/MPLUS1p_700Bold.ttf',
  text: 'm-plus-1p/500Medium/MPLUS1p_500Medium.ttf',
};
/** The languages whose letters Inter lacks. */
const LETTERS: Record<string, Letters> = {
  ar: {
    heading: 'almarai/700Bold/Almarai_700Bold.ttf',
    text: 'almarai/400Regular/Almarai_400Regular.ttf',
    rightToLeftScript: 'arab',
  },
  he: { ...M_PLUS, rightToLeftScript: 'hebr' },
  ja: M_PLUS,
};

export interface StoryPageContent {
  language: string;
  /** A square SVG picture whose first fill is its background. */
  picture: string;
  heading: string;
  text: string;
}

/** Everything besides its content that a page's look depends on. */
export const STORY_PAGE_LAYOUT = {
  /** Raise it when the same content is drawn differently: devices keep a page for as long as its address. */
  REVISION: 2,
  WIDTH,
  HEIGHT,
  MARGIN,
  TEXT_TOP,
  TEXT_GAP,
  BALANCE,
  SIZES,
  INTER,
  LETTERS,
};

async function loadFont(file: string): Promise<Font> {
  const { create } = await import('fontkit');
  const path = createRequire(import.meta.url).resolve(`@expo-google-fonts/${file}`);
  return create(await readFile(path)) as Font;
}

/** A line may begin after a space. Japanese has none, so there it begins after punctuation or with a new phrase. */
const LINE_START =
  /(?<= )|(?<=[、。？！])(?!」)|(?<=\p{Script=Hiragana})(?<![おご])(?=[\p{Script=Han}\p{Script=Katakana}「])/u;

function wrap(text: string, fits: (line: string) => boolean): string[] {
  const lines: string[] = [];
  for (const phrase of text.split(LINE_START)) {
    const longer = `${lines.at(-1)}${phrase}`;
    if (lines.length > 0 && fits(longer.trimEnd())) lines[lines.length - 1] = longer;
    else lines.push(phrase);
  }
  return lines.map((line) => line.trimEnd());
}

/** As few lines as possible, of similar length, so that the last one does not hold a single word. */
function wrapBalanced(text: string, widthOf: (line: string) => number): string[] {
  const wrapAt = (share: number) => wrap(text, (line) => widthOf(line) <= share * (WIDTH - 2 * MARGIN));
  let lines = wrapAt(1);
  for (let share = 1 - BALANCE.step; share >= BALANCE.narrowest; share -= BALANCE.step) {
    const narrower = wrapAt(share);
    if (narrower.length > lines.length) break;
    lines = narrower;
  }
  return lines;
}

const MIRRORED = '()[]«»';

/** The font's layout turns a whole line around, also its numbers, Latin words and brackets, so these are turned first. */
const prepareRightToLeft = (line: string) =>
  line
    .replace(/[\p{Script=Latin}\d]([\p{Script=Latin}\d .,:]*[\p{Script=Latin}\d])?/gu, (run) =>
      [...run].reverse().join(''),
    )
    .replace(/[()[\]«»]/g, (bracket) => MIRRORED[MIRRORED.indexOf(bracket) ^ 1]!);

/** Phones draw text elements of an SVG file badly or not at all, so the letters are outlines. */
async function outlines(text: string, language: string, style: keyof typeof SIZES, top: number) {
  const { size, lineHeight } = SIZES[style];
  const letters = LETTERS[language] ?? INTER;
  const script = letters.rightToLeftScript;
  const font = await loadFont(letters[style]);
  const scale = size / font.unitsPerEm;
  const layOut = (line: string) => font.layout(script ? prepareRightToLeft(line) : line, undefined, script);
  const lines = wrapBalanced(text, (line) => layOut(line).advanceWidth * scale);
  const paths = lines.map((line, row) => {
    const { glyphs, positions, advanceWidth } = layOut(line);
    let x = 0;
    const outline = glyphs.map((glyph, index) => {
      const { xAdvance, xOffset, yOffset } = positions[index]!;
      const letter = glyph.path.translate(x + xOffset, yOffset).toSVG();
      x += xAdvance;
      return letter;
    });
    const left = script ? WIDTH - MARGIN - advanceWidth * scale : MARGIN;
    const baseline = top + row * lineHeight + size;
    return `<path transform="matrix(${scale} 0 0 ${-scale} ${left} ${baseline})" d="${outline.join('')}"/>`;
  });
  return { svg: paths.join(''), bottom: top + lines.length * lineHeight };
}

function isDark(color: string): boolean {
  const [red = 0, green = 0, blue = 0] = color.match(/\w\w/g)!.map((part) => parseInt(part, 16));
  return 0.3 * red + 0.59 * green + 0.11 * blue < 128;
}

/** One page of a story: the text above, the picture below, on the picture's background colour. */
export async function drawStoryPage({ language, picture, heading, text }: StoryPageContent): Promise<string> {
  const { background, group } = embedPicture(picture, WIDTH);
  const headingBlock = await outlines(heading, language, 'heading', TEXT_TOP);
  const textBlock = await outlines(text, language, 'text', headingBlock.bottom + TEXT_GAP);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" viewBox="0 0 ${WIDTH} ${HEIGHT}">
<rect width="${WIDTH}" height="${HEIGHT}" fill="${background}"/>
<clipPath id="storyPicture"><path d="M0 0h${WIDTH}v${WIDTH}H0z"/></clipPath>
<g transform="translate(0 ${HEIGHT - WIDTH})" clip-path="url(#storyPicture)">${group}</g>
<g fill="${isDark(background) ? '#FFFFFF' : '#242E42'}">${headingBlock.svg}${textBlock.svg}</g>
</svg>`;
}
