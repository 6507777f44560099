import { expect, test } from '@jest/globals';

import Storage from '../fakes/expo-sqlite/kv-store';
import { press, see, signUp, startApp, takeErrors } from '../support';

test('a phone whose storage cannot be opened still shows and ticks the habits', async () => {
  const refuse = () => {
    throw new Error('unable to open database file');
  };
  Object.assign(Storage, { getLengthSync: refuse, getItemSync: refuse, setItemSync: refuse });
  const ann = await signUp();
  await ann.addHabits('Read');
  await startApp({ as: ann });
  await press('checkbox', /Read/, { checked: false });
  await see(/1\/1 completed/);
  expect(takeErrors()).toEqual([
    expect.stringMatching(/^Crash report MmkvStorage\.constructor: .*unable to open database file/),
  ]);
});
