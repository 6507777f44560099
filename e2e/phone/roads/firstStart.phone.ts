import { test } from '@jest/globals';
import { screen } from '@testing-library/react-native/pure';

import { control, press, pressElement, see, startApp } from '../support';

const thirdAnswerOfNewQuestion = () =>
  screen.queryByRole('radio', { checked: true }) ? undefined : screen.queryAllByRole('radio')[2];

test('a new user goes from the first start to the first habit', async () => {
  await startApp();

  await press('button', 'Get started');
  for (let page = 0; page < 2; page++) await press('button', 'Continue');
  for (let question = 0; question < 12; question++) await pressElement(thirdAnswerOfNewQuestion);
  for (let statement = 0; statement < 3; statement++) await press('button', /Yes/);
  await see(/personal summary/);
  await pressElement(() => screen.queryAllByTestId('buttonComponent').at(-1));
  for (let wish = 0; wish < 3; wish++) await press('button', /Sure/);

  await control('checkbox', undefined, { checked: true });
  await see(/1\/1 completed/);
});
