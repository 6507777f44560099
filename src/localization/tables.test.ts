import { describe, expect, it } from 'vitest';

import { LumetraLocalizationFiles } from '../../lumetra/src/localization/LumetraLocalizationFiles';
import { AppLocalizationFiles } from './AppLocalizationFiles';

const load = async (file = AppLocalizationFiles.en) => (await file()).default;
const english = await load();
const lumetraEnglish = await load(LumetraLocalizationFiles.en);

const placeholders = (text: string) => (text.match(/\{\d+\}/g) ?? []).sort();
const keysWithOtherPlaceholders = (table: Record<string, string>, twin: Record<string, string>) =>
  Object.keys(twin).filter((key) => `${placeholders(table[key]!)}` !== `${placeholders(twin[key]!)}`);

it('holds every text of the app and of the design system', () => {
  expect(Object.keys(english)).toHaveLength(1025);
  expect(Object.keys(lumetraEnglish)).toHaveLength(385);
});

describe.each(Object.entries(AppLocalizationFiles))('The app in "%s"', async (_language, file) => {
  const texts = await load(file);

  it('has the keys and placeholders of the English table, and no empty text', () => {
    expect(Object.keys(texts)).toEqual(Object.keys(english));
    expect(Object.keys(texts).filter((key) => !texts[key])).toEqual([]);
    expect(keysWithOtherPlaceholders(texts, english)).toEqual([]);
  });

  it.each([
    ['welcomeScreen_member_text', 'welcomeScreen_member_action_text'],
    ['deleteAccountDialogBox_description_text', 'deleteAccountDialog_delete_input_text'],
  ])('%s contains %s, which the screen looks for in it', (sentence, part) => {
    expect(texts[sentence]!.split(texts[part]!)).toHaveLength(2);
  });

  it('names a goal unit with nothing but the number before it', () => {
    const units = Object.keys(texts).filter((key) => key.startsWith('editGoalSheet_picker_'));
    expect(units.filter((key) => !/^\{0\} \S+$/.test(texts[key]!))).toEqual([]);
  });

  it('never says the same quote twice', () => {
    const quotes = Object.keys(texts).filter((key) => key.startsWith('affirmation_opt_'));
    expect(new Set(quotes.map((key) => texts[key])).size).toBe(200);
  });
});

describe.each(Object.entries(LumetraLocalizationFiles))('The design system in "%s"', async (_language, file) => {
  const texts = await load(file);

  it('has the keys and placeholders of the English table, and no empty text', () => {
    expect(Object.keys(texts)).toEqual(Object.keys(lumetraEnglish));
    expect(Object.keys(texts).filter((key) => !texts[key])).toEqual([]);
    expect(keysWithOtherPlaceholders(texts, lumetraEnglish)).toEqual([]);
  });

  it.each([
    ['registerScreen_termsFootnote_text', 'router_text_TERMS_OF_USE'],
    ['registerScreen_termsFootnote_text', 'router_text_PRIVACY'],
    ['registerScreen_member_text', 'registerScreen_member_action_text'],
  ])('%s contains the link text %s once', (sentence, link) => {
    expect(texts[sentence]!.split(texts[link]!)).toHaveLength(2);
  });

  it('marks the link to sign-up', () => {
    expect(texts.signInScreen_signUp_text).toMatch(/^[^*]*\*[^*]+\*[^*]*$/);
  });
});
