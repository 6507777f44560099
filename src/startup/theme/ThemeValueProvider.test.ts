import type { LumetraColorKey } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { beforeEach, describe, expect, it } from 'vitest';

import { ThemeValueProvider } from './ThemeValueProvider';

let language: string;
let theme: ThemeValueProvider;

beforeEach(() => {
  language = 'en';
  container.registerInstance('ILocalizationService', { getLanguage: () => language });
  theme = new ThemeValueProvider('LIGHT');
});

describe('the colours of the app', () => {
  it.each([
    ['primaryColor', 'rgba(36, 46, 66, 1)'],
    ['toggleActiveBackgroundColor', 'rgba(88, 204, 2, 1)'],
    ['buttonErrorTapBackgroundColor', 'rgba(190,0,12,1)'],
    ['habitOrange100', 'rgba(255, 150, 0, 1)'],
    ['softIvory', 'rgba(254, 252, 248, 1)'],
    ['white', '#FFFFFF'],
  ] as const)('returns for %s the colour %s', (key, color) => {
    expect(theme.getColor(key)).toBe(color);
  });

  it.each(['habitorange100', 'constructor'])('names the key %s that it does not hold', (key) => {
    expect(() => theme.getColor(key as LumetraColorKey)).toThrow(
      `Can not find value for the colorKey: ${key}.`,
    );
  });
});

describe('the text styles', () => {
  it.each([
    ['en', 'body1Regular', { fontFamily: 'Inter-Regular', fontSize: 16, lineHeight: 24 }],
    ['en', 'illustrationSubtitle', { fontSize: 8 }],
    ['ja', 'body1Regular', { fontSize: 13.6, lineHeight: 24 }],
    ['ja', 'captionMiniBold', { fontSize: 8 }],
    ['ar', 'headline2', { fontFamily: 'Almarai-Bold', letterSpacing: 0, fontSize: 20 }],
    ['ar', 'body1Medium', { fontFamily: 'Almarai-Regular' }],
    ['ar', 'ctaTextOnly', { letterSpacing: 0.6 }],
  ] as const)('draw %s %s as %o', (tag, variant, expected) => {
    language = tag;
    expect(theme.getFontStyle(variant)).toMatchObject(expected);
  });

  it('are a new object for each caller', () => {
    theme.getFontStyle('hero').color = 'red';
    expect(theme.getFontStyle('hero').color).toBe('rgba(36, 46, 66, 1)');
  });
});
