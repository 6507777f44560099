import { describe, expect, it } from 'vitest';

import { AppLocalizationFiles } from './AppLocalizationFiles';

/** Every key in its order with the placeholders of its text: the same in every language. */
const shapeOf = (texts: Record<string, string>) =>
  Object.entries(texts).map(([key, text]) => [key, text ? text.match(/\{\d+\}/g)?.sort() : 'empty']);

const { default: english } = await AppLocalizationFiles.en();

it('has 1,025 texts', () => {
  expect(Object.keys(english)).toHaveLength(1025);
});

describe.each(Object.entries(AppLocalizationFiles))('"%s"', async (_language, loadTable) => {
  const { default: texts } = await loadTable!();

  it('is complete', () => {
    expect(shapeOf(texts)).toEqual(shapeOf(english));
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

  it('names a goal unit with nothing but the number before it', () => {
    const units = Object.keys(texts).filter((key) => key.startsWith('editGoalSheet_picker_'));
    expect(units.filter((key) => !/^\{0\} \S+$/.test(texts[key]!))).toEqual([]);
  });

  it('never says the same quote twice', () => {
    const quotes = Object.keys(texts).filter((key) => key.startsWith('affirmation_opt_'));
    expect(new Set(quotes.map((key) => texts[key])).size).toBe(200);
  });
});
