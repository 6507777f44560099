import { describe, expect, it } from 'vitest';

import { LumetraEmojis } from '../emoji/LumetraEmojis';
import {
  LumetraEmojiNameFiles,
  LumetraExtraLocalizationFiles,
  LumetraLocalizationFiles,
} from './LumetraLocalizationFiles';

/** Every key in its order with the placeholders of its text: the same in every language. */
const shapeOf = (texts: Record<string, string>) =>
  Object.entries(texts).map(([key, text]) => [key, text ? text.match(/\{\d+\}/g)?.sort() : 'empty']);

const english = await LumetraLocalizationFiles.en();

it('has 385 texts', () => {
  expect(Object.keys(english)).toHaveLength(385);
});

describe.each(Object.keys(LumetraLocalizationFiles))('"%s"', async (language) => {
  const texts = await LumetraLocalizationFiles[language]!();

  it('has the keys of the English table in its order, with their placeholders', () => {
    expect(shapeOf(texts)).toEqual(shapeOf(english));
    expect(Object.values(texts).filter((text) => text !== text.trim())).toEqual([]);
  });

  it('has every extra text, with its placeholders', async () => {
    const englishExtras = await LumetraExtraLocalizationFiles.en();
    const extras = await LumetraExtraLocalizationFiles[language]!();
    expect(shapeOf(extras).sort()).toEqual(shapeOf(englishExtras).sort());
  });

  it('names every emoji', async () => {
    const names = await LumetraEmojiNameFiles[language]!();
    expect(Object.keys(LumetraEmojis).filter((key) => !names[`emoji_${key}`])).toEqual([]);
  });

  it('counts further logs with a plus sign', () => {
    expect(texts.calendarScreen_dayDetail_moreSign_text).toBe('+{0}');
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
