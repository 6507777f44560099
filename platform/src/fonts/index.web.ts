import heeboHebrew from '@fontsource-variable/heebo/files/heebo-hebrew-wght-normal.woff2';
import heeboLetters from '@fontsource-variable/heebo/unicode.json';
import interCyrillicItalic from '@fontsource-variable/inter/files/inter-cyrillic-wght-italic.woff2';
import interCyrillic from '@fontsource-variable/inter/files/inter-cyrillic-wght-normal.woff2';
import interLatinExtendedItalic from '@fontsource-variable/inter/files/inter-latin-ext-wght-italic.woff2';
import interLatinExtended from '@fontsource-variable/inter/files/inter-latin-ext-wght-normal.woff2';
import interLatinItalic from '@fontsource-variable/inter/files/inter-latin-wght-italic.woff2';
import interLatin from '@fontsource-variable/inter/files/inter-latin-wght-normal.woff2';
import interLetters from '@fontsource-variable/inter/unicode.json';
import almaraiArabic from '@fontsource/almarai/files/almarai-arabic-400-normal.woff2';
import almaraiArabicBold from '@fontsource/almarai/files/almarai-arabic-700-normal.woff2';
import almaraiLatin from '@fontsource/almarai/files/almarai-latin-400-normal.woff2';
import almaraiLatinBold from '@fontsource/almarai/files/almarai-latin-700-normal.woff2';
import almaraiLetters from '@fontsource/almarai/unicode.json';

import type { FontFace } from './types';

interface Face {
  name: string;
  weight: string;
  style?: string;
  /** Font files, each with its Unicode range. */
  files: readonly (readonly [file: string, letters: string])[];
}

/** Inter has no Hebrew letters. Heebo matches its proportions and is registered under the same family names. */
const hebrew = [heeboHebrew, heeboLetters.hebrew] as const;

// Where ranges overlap, the browser prefers the file that is listed last.
const inter: Face['files'] = [
  hebrew,
  [interLatin, interLetters.latin],
  [interLatinExtended, interLetters['latin-ext']],
  [interCyrillic, interLetters.cyrillic],
];
const interItalic: Face['files'] = [
  hebrew,
  [interLatinItalic, interLetters.latin],
  [interLatinExtendedItalic, interLetters['latin-ext']],
  [interCyrillicItalic, interLetters.cyrillic],
];

/** Inter is a variable font; the weight given here is the one that the family name stands for. */
const interFaces: Face[] = [
  { name: 'Inter-Regular', weight: '400', files: inter },
  { name: 'Inter-Medium', weight: '500', files: inter },
  { name: 'Inter-MediumItalic', weight: '500', files: interItalic },
  { name: 'Inter-SemiBold', weight: '600', files: inter },
  { name: 'Inter-Bold', weight: '700', files: inter },
  { name: 'Inter-ExtraBoldItalic', weight: '800', style: 'italic', files: interItalic },
];

const almaraiFaces: Face[] = [
  {
    name: 'Almarai-Regular',
    weight: '400',
    files: [
      [almaraiLatin, almaraiLetters.latin],
      [almaraiArabic, almaraiLetters.arabic],
    ],
  },
  {
    name: 'Almarai-Bold',
    weight: '700',
    files: [
      [almaraiLatinBold, almaraiLetters.latin],
      [almaraiArabicBold, almaraiLetters.arabic],
    ],
  },
];

/** Sample characters that trigger the download of every font file that the language needs. */
const SAMPLES: Record<string, string> = { ar: 'aا', he: 'aא', ru: 'aя', tr: 'ağ' };

const FONT_TIMEOUT_MS = 3000;

let areFacesKnown = false;

/** The browser downloads a font file when a text first uses one of its characters. */
function registerFontFaces(): void {
  if (areFacesKnown) return;
  areFacesKnown = true;
  // As rules of a style sheet, because `captureView` looks there for the fonts to embed.
  const { sheet } = document.head.appendChild(document.createElement('style'));
  for (const { name, weight, style = 'normal', files } of [...interFaces, ...almaraiFaces]) {
    for (const [file, unicodeRange] of files) {
      sheet?.insertRule(
        `@font-face { font-family: "${name}"; font-weight: ${weight}; font-style: ${style}; font-display: block;
          src: url("${file}"); unicode-range: ${unicodeRange}; }`,
      );
    }
  }
}

export async function loadFonts(languageTag: string): Promise<void> {
  if (typeof document === 'undefined' || !document.fonts) return;
  registerFontFaces();
  const uprightFaces = (languageTag === 'ar' ? almaraiFaces : interFaces).filter(
    ({ files }) => files !== interItalic,
  );
  const loading = uprightFaces.map(({ name, weight }) =>
    document.fonts.load(`${weight} 16px ${name}`, SAMPLES[languageTag] ?? 'a'),
  );
  await Promise.race([
    Promise.allSettled(loading),
    new Promise((resolve) => setTimeout(resolve, FONT_TIMEOUT_MS)),
  ]);
}

/**
 * A Japanese web font is megabytes large, so a system font is used. It is named because `system-ui` can be a Chinese
 * font, which draws many kanji differently.
 */
const JAPANESE_FONTS = '"Hiragino Sans", "Noto Sans CJK JP", "Noto Sans JP", "Yu Gothic UI", Meiryo';

/** Adds the fonts to fall back to. */
export const fontFace: FontFace = (face) => {
  const isJapanese = typeof document !== 'undefined' && document.documentElement.lang === 'ja';
  const fallbacks = `${isJapanese ? `${JAPANESE_FONTS}, ` : ''}system-ui, sans-serif`;
  return { ...face, fontFamily: `${face.fontFamily}, ${fallbacks}` };
};
