import { expect, jest, test } from '@jest/globals';
import { act, screen } from '@testing-library/react-native/pure';
import { Dimensions, Platform, StyleSheet, View } from 'react-native';

import { setAppState } from '../fakes/react-native/Libraries/AppState/AppState';
import { links } from '../fakes/react-native/Libraries/Linking/Linking';
import {
  eventually,
  openLink,
  press,
  replaceWindow,
  requestedUrls,
  see,
  signUp,
  startApp,
  wait,
} from '../support';

const mockReload = jest.fn(async () => {});
jest.mock('expo', () => ({ ...jest.requireActual<object>('expo'), reloadAppAsync: () => mockReload() }));

let mockTimeZone: string | undefined;
jest.mock('expo-localization', () => {
  const library = jest.requireActual<{ getCalendars: () => object[] }>('expo-localization');
  const getCalendars = () => [
    { ...library.getCalendars()[0], ...(mockTimeZone && { timeZone: mockTimeZone }) },
  ];
  return { ...library, getCalendars };
});

function setWidth(width: number) {
  const size = { ...Dimensions.get('window'), width };
  act(() => Dimensions.set({ window: size, screen: size }));
}

test('a link that arrives before the first screen opens once; a second window of one process keeps the services, and loads the app again for its width; so does a journey to another time zone', async () => {
  const ann = await signUp();
  await ann.addHabits('Read', 'Swim');
  await startApp({ as: ann });
  await wait(1);
  expect(screen.queryByText(/0\/2 completed/)).toBeNull();
  openLink('velora.habit://settings');
  await see('Settings');
  await press('button', 'Back');
  await see(/0\/2 completed/);

  const { getInitialLink } = await import('@orlenta/platform');
  const { getCurrentRouteName } = await import('#/navigation/NavigationFunctions');
  // The second time, the code of the screen is loaded already.
  for (let time = 0; time < 2; time++) {
    await act(async () => openLink('velora.habit://edit_habit'));
    await wait(1000);
    expect(getCurrentRouteName()).toBe('TODAY');
  }

  links.initial = 'velora.habit://settings';
  replaceWindow();
  // An iPhone sends the link to the new window as an event, and goes on giving the one that launched the process.
  if (Platform.OS === 'ios') openLink(links.initial);
  await see('Settings');
  await press('button', 'Back');
  if (Platform.OS === 'android') links.initial = null;
  replaceWindow();
  await see(/0\/2 completed/);
  expect(screen.queryByText('Settings')).toBeNull();
  await wait(5000);
  const before = requestedUrls.length;
  await press('checkbox', /Read/, { checked: false });
  await see(/1\/2 completed/);
  await wait(2000);
  const reloads = requestedUrls.slice(before).map((url) => new URL(url).pathname);
  expect(reloads).toEqual([...new Set(reloads)]);
  expect(reloads.join()).toContain('/habit/summary/');

  // An unfolded phone shows the app as it is, in the middle. Folded again, it would cut the app off.
  setWidth(851);
  await wait(1000);
  const { paddingHorizontal } = StyleSheet.flatten(screen.UNSAFE_getAllByType(View)[0]!.props.style);
  expect(paddingHorizontal).toBe((851 - 393) / 2);
  links.initial = 'velora.habit://settings';
  openLink(links.initial);
  await see('Settings');
  setWidth(344);
  await wait(1000);
  expect(mockReload).not.toHaveBeenCalled();
  await press('button', 'Back');
  await eventually(() => expect(mockReload).toHaveBeenCalledTimes(1));
  await wait(2000);
  expect(mockReload).toHaveBeenCalledTimes(1);
  // The system gives the restarted code the link again.
  expect(await getInitialLink('')).toBeNull();

  setWidth(851);
  replaceWindow();
  await wait(1000);
  expect(mockReload).toHaveBeenCalledTimes(2);
  expect(await getInitialLink('')).toBe(Platform.OS === 'android' ? links.initial : null);

  links.initial = null;
  setWidth(393);
  replaceWindow();
  await see(/1\/2 completed/);
  setAppState('background');
  mockTimeZone = 'Pacific/Apia';
  await wait(1000);
  expect(mockReload).toHaveBeenCalledTimes(2);
  act(() => setAppState('active'));
  await eventually(() => expect(mockReload).toHaveBeenCalledTimes(3));
});
