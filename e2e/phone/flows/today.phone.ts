import { test } from '@jest/globals';

import { control, fill, performAction, press, see, seeNo, signUp, startApp } from '../support';

test('a habit is ticked and gets a sub-task', async () => {
  const ann = await signUp();
  await ann.addHabits('Read');
  await startApp({ as: ann });

  await see(/0\/1 completed/);
  await press('checkbox', /Read/, { checked: false });
  await see(/1\/1 completed/);

  performAction(await control('button', /Read/), 'EDIT');
  await fill(/sub-?task/i, 'Find the book');
  await press('button', /Save/);
  await seeNo(/Save/);

  await press('button', /Read/);
  await see('Find the book');
});
