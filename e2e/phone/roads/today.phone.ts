import { test } from '@jest/globals';

import { control, press, see, signUp, startApp } from '../support';

test('a habit is ticked and edited', async () => {
  const ann = await signUp();
  await ann.addHabits('Read');
  await startApp({ as: ann });

  await see(/0\/1 completed/);
  await press('checkbox', /Read/, { checked: false });
  await see(/1\/1 completed/);

  await press('button', /Read/);
  await press('button', /Edit habit/);
  await control('switch');
});
