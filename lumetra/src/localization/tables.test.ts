import { describe, expect, it } from 'vitest';

import { LumetraLocalizationFiles } from './LumetraLocalizationFiles';

const { default: english } = await LumetraLocalizationFiles.en();

it('has 385 texts', () => {
  expect(Object.keys(english)).toHaveLength(385);
});

describe.each(Object.entries(LumetraLocalizationFiles))('"%s"', async (_language, loadTable) => {
  const { default: texts } = await loadTable!();

  it('has the keys of the English table in its order, with their placeholders', () => {
    const placeholders = Object.entries(english).map(([key, text]) => [key, text.includes('{0}')]);
    expect(Object.entries(texts).map(([key, text]) => [key, text.includes('{0}')])).toEqual(placeholders);
    expect(Object.values(texts).every((text) => text === text.trim() && text !== '')).toBe(true);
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
