import { describe, expect, it } from 'vitest';

import { AppConfig } from '#/config/AppConfigIndex';

import { AppExtraLocalizationFiles, AppLocalizationFiles } from './AppLocalizationFiles';

/** Every key in its order with the placeholders of its text: the same in every language. */
const shapeOf = (texts: Record<string, string>) =>
  Object.entries(texts).map(([key, text]) => [key, text ? text.match(/\{\d+\}/g)?.sort() : 'empty']);

/** Longer texts that some tables keep in English on purpose. */
const MAY_STAY_ENGLISH =
  /^(insights_habitMaster_title|unitSheet_\w+_units|profilescreen_promotionApp_\w+_title)/;

const english = await AppLocalizationFiles.en();
const englishExtras = await AppExtraLocalizationFiles.en();
const keysLike = (pattern: RegExp) => Object.keys(english).filter((key) => pattern.test(key));

it('has 1,025 texts', () => {
  expect(Object.keys(english)).toHaveLength(1025);
});

describe.each(AppConfig.availableLanguages)('"%s"', async (language) => {
  const texts = await AppLocalizationFiles[language]!();
  const extras = await AppExtraLocalizationFiles[language]!();
  const keysWhere = (isFaulty: (text: string, key: string) => boolean) =>
    Object.entries({ ...texts, ...extras }).flatMap(([key, text]) => (isFaulty(text, key) ? key : []));

  it('has the English keys in their order, with their placeholders', () => {
    expect(shapeOf(texts)).toEqual(shapeOf(english));
  });

  it('has every extra text, and none that hides a main text', () => {
    expect(shapeOf(extras).sort()).toEqual(shapeOf(englishExtras).sort());
    expect(Object.keys(extras).filter((key) => key in texts)).toEqual([]);
  });

  it.skipIf(language === 'en')('leaves no sentence in English', () => {
    const isLeftOver = (text: string, key: string) =>
      text === (english[key] ?? englishExtras[key]) && (text.match(/[a-z]{2,}/gi) ?? []).length > 2;
    expect(keysWhere(isLeftOver).filter((key) => !MAY_STAY_ENGLISH.test(key))).toEqual([]);
  });

  it('closes every emphasis and holds no direction mark', () => {
    expect(keysWhere((text) => text.split('*').length % 2 === 0)).toEqual([]);
    expect(keysWhere((text) => /[\u061C\u200E\u200F\u202A-\u202E]/.test(text))).toEqual([]);
  });

  it('contains the sign-in link text once in its sentence', () => {
    expect(texts.welcomeScreen_member_text!.split(texts.welcomeScreen_member_action_text!)).toHaveLength(2);
  });

  it.each([
    ['deleteAccountDialogBox_description_text', 'deleteAccountDialog_delete_input_text'],
    [
      'todayScreen_removeTask_bottomShet_description_text',
      'todayScreen_removeTask_bottomShet_allDays_button_text',
    ],
  ])('%s quotes %s', (sentence, label) => {
    expect(texts[sentence]).toContain(texts[label]);
  });

  it('writes a goal unit as placeholder, blank, unit', () => {
    expect(keysLike(/^editGoalSheet_picker_/).filter((key) => !/^\{0\} \S+$/.test(texts[key]!))).toEqual([]);
  });

  it.each([
    ['goal units', /^editGoalSheet_picker_/],
    ['feelings', /^moodChip_/],
    ['influences', /^influenceChip_/],
    ['quotes', /^affirmation_opt_/],
  ])('has no two %s that read the same', (_name, pattern) => {
    const values = keysLike(pattern).map((key) => texts[key]);
    expect(values.filter((text, index) => values.indexOf(text) !== index)).toEqual([]);
  });
});
