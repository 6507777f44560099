import { expect, it } from 'vitest';

import { AppConfig } from '#/config/AppConfigIndex';

import { AppExtraLocalizationFiles } from './AppLocalizationFiles';

const shapeOf = (texts: Record<string, string>) =>
  Object.entries(texts)
    .map(([key, text]) => [key, text ? text.match(/\{\d+\}/g)?.sort() : 'empty'])
    .sort();

const { default: english } = await AppExtraLocalizationFiles.en();

it.each(AppConfig.availableLanguages)(
  '"%s" has every extra text, with its placeholders',
  async (language) => {
    const { default: texts } = await AppExtraLocalizationFiles[language]!();
    expect(shapeOf(texts)).toEqual(shapeOf(english));
  },
);
