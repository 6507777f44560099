import { test } from '@jest/globals';

import { fill, press, see, seeNo, signUp, startApp } from '../support';

test('a reflection is saved and shows in the journal, and a day opens its sheet', async () => {
  const ann = await signUp();
  await ann.addHabits('Read');
  await startApp({ as: ann });
  await press('checkbox', /Read/, { checked: false });

  await press('button', /Add reflection/);
  await press('radio', 'Great');
  await press('checkbox', 'Proud');
  await press('button', 'Next');
  await press('button', /ADD NOTE/);
  await fill('How are you feeling?', 'A fine day');
  await press('button', 'Add note');
  await press('button', 'Add reflection');

  await see('ALL DONE');
  await seeNo("Today's reflection");
  await press('button', /A fine day/);
  await press('button', 'Edit');
  await press('radio', 'Great', { checked: true });
  await press('checkbox', 'Proud', { checked: true });
  await press('button', 'Close');

  await press('radio', 'Calendar');
  await press('button', /, ALL DONE/);
  await see('100%');
  await see('Read');
});
