import { expect, test } from '@jest/globals';
import { act, screen } from '@testing-library/react-native/pure';
import { DeviceEventEmitter, Platform } from 'react-native';

import { setNetwork } from '../fakes/expo-network';
import { fill, openLink, press, see, seeNo, signUp, startApp, takeErrors, wait } from '../support';

const follow = (path: string) => act(async () => openLink(`velora.habit://${path}`));

test('what covers a screen neither keeps it open nor opens beneath it, and takes the back press', async () => {
  const ann = await signUp();
  await ann.addHabits('Read');
  await startApp({ as: ann });

  // A link closes the open sheet.
  await press('button', /Read/);
  await see('Edit habit');
  await follow('settings');
  await see('Settings');
  await seeNo('Edit habit');

  // A form that is saved while a link covers it has left when the link's screen closes.
  const { navigate } = await import('#/navigation/NavigationFunctions');
  await act(async () => navigate('TODAY'));
  await press('button', /Add reflection/);
  await press('radio', 'Great');
  await press('checkbox', 'Proud');
  await press('button', 'Next');
  await press('button', 'Add reflection');
  await follow('settings');
  await see('Settings');
  await wait(1000);
  await press('button', 'Back');
  await seeNo('Settings');
  expect(screen.queryByText(/off your chest/)).toBeNull();

  // Without a network, Back leaves a half-filled form as it is.
  await press('button', 'Add habit');
  await press('button', /Add a new routine/);
  await press('button', /Create/);
  await fill(/name/i, 'Half a name');
  setNetwork('NONE', false);
  await see('No internet connection');
  if (Platform.OS === 'android') await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
  await wait(1000);
  expect(takeErrors()).toEqual([expect.stringContaining('InternetConnectionErrorScreen')]);
  setNetwork('WIFI', true);
  await press('button', 'Retry');
  await seeNo('No internet connection');
  expect(screen.getByDisplayValue('Half a name')).toBeTruthy();
});
