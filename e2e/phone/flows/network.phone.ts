import { expect, test } from '@jest/globals';
import { screen } from '@testing-library/react-native/pure';

import { setNetwork } from '../fakes/expo-network';
import { press, see, seeNo, signUp, startApp, takeErrors, wait } from '../support';

test('a Wi-Fi without internet is enough while the server is in it; no network is not', async () => {
  const ann = await signUp();
  await ann.addHabits('Read');
  setNetwork('WIFI', false);
  await startApp({ as: ann });
  await see('Read');

  setNetwork('WIFI', false);
  await wait(5000);
  expect(screen.queryByText(/Read$/)).not.toBeNull();

  setNetwork('NONE', false);
  await seeNo('Read');
  await wait(100);
  expect(takeErrors()).toEqual([expect.stringContaining('InternetConnectionErrorScreen')]);

  setNetwork('WIFI', false);
  await press('button');
  await see('Read');
});
