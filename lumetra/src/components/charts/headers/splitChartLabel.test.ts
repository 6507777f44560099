import { expect, it } from 'vitest';

import { splitChartLabel } from './splitChartLabel';

it.each<[string, (string | number)[], string, string]>([
  ['7 h 30 min', [7, 30], 'en', '<7> h <30> min'],
  ['3 h 30 min', [3, 30], 'en', '<3> h <30> min'],
  ['7 h 7 min', [7, 7], 'en', '<7> h <7> min'],
  ['5 of 15 or 50', [5], 'en', '<5> of 15 or 50'],
  ['٧ س ٣٠ د', [7, 30], 'ar', '<٧> س <٣٠> د'],
  ['+1.5 kg (2) 1x5', ['+1.5', '(2)', '1.5'], 'en', '<+1.5> kg <(2)> 1x5'],
  ['0 kg', [0, ''], 'en', '<0> kg'],
  ['No steps', [], 'en', 'No steps'],
])('in "%s" the figures %j stand out', (translationTemplate, translationArguments, language, expected) => {
  const parts = splitChartLabel({ translationTemplate, translationArguments }, language);
  expect(parts.map(({ text, isFigure }) => (isFigure ? `<${text}>` : text)).join('')).toBe(expected);
});
