import { expect, jest, test } from '@jest/globals';
import { encryptedStore, LottieAnimation, onNetworkStateChange } from '@orlenta/platform';
import { render } from '@testing-library/react-native/pure';

import { setNetwork } from '../fakes/expo-network';
import Storage from '../fakes/expo-sqlite/kv-store';
import * as notifyKit from '../fakes/react-native-notify-kit';
import { links } from '../fakes/react-native/Libraries/Linking/Linking';
import { wait } from '../support';

jest.mock('expo', () => ({ ...jest.requireActual<object>('expo'), reloadAppAsync: async () => {} }));

test('the encrypted store reads what it wrote', async () => {
  await encryptedStore.setItem('credentials', 'Grüße 🦫');
  expect(await encryptedStore.getItem('credentials')).toBe('Grüße 🦫');
});

test('an animation that starts as it mounts plays to its end', async () => {
  const oneSecond = async () => ({ default: { v: '5', fr: 60, ip: 0, op: 60, w: 1, h: 1, layers: [] } });
  const onFinish = jest.fn();
  render(<LottieAnimation source={oneSecond} autoPlay onAnimationFinish={onFinish} />);
  await wait(1500);
  expect(onFinish).toHaveBeenCalledTimes(1);
});

test('a change of the signal strength, which Android reports too, is no change of the network', () => {
  onNetworkStateChange(() => {})();
  setNetwork('WIFI', true);
  const listener = jest.fn();
  const stop = onNetworkStateChange(listener);
  setNetwork('WIFI', true);
  expect(listener).not.toHaveBeenCalled();
  setNetwork('WIFI', false);
  setNetwork('WIFI', true);
  expect(listener).toHaveBeenCalledTimes(2);
  stop();
  setNetwork('NONE', false);
  expect(listener).toHaveBeenCalledTimes(2);
  setNetwork('WIFI', true);
});

/** Loads the JavaScript anew, as a start or a restart of the app does. */
async function loadCode() {
  let platform!: typeof import('@orlenta/platform');
  let notifications!: Awaited<ReturnType<typeof platform.loadNotificationScheduler>>;
  await jest.isolateModulesAsync(async () => {
    jest.doMock('expo-sqlite/kv-store', () => ({ __esModule: true, default: Storage }));
    jest.doMock('react-native-notify-kit', () => notifyKit);
    platform = await import('@orlenta/platform');
    notifications = await platform.loadNotificationScheduler();
  });
  return { ...platform, notifications };
}

test('a link that was followed launches the code again after its restart, and is followed once; a new start follows it anew', async () => {
  const link = 'velora.habit://settings';
  links.initial = link;
  const first = await loadCode();
  expect(await first.getInitialLink('')).toBe(link);
  first.restartApp();

  const restartedUnderSplash = await loadCode();
  expect(await restartedUnderSplash.getInitialLink('')).toBe(link);
  restartedUnderSplash.markLinkFollowed(link);
  restartedUnderSplash.restartApp();

  for (let time = 0; time < 2; time++) {
    const restarted = await loadCode();
    expect(await restarted.getInitialLink('')).toBeNull();
    if (time === 0) restarted.restartApp();
  }
  const started = await loadCode();
  expect(await started.getInitialLink('')).toBe(link);
});

test('the notification that launched the app is given once, also when the code restarts; a new start gives the next one', async () => {
  async function launch() {
    // The system gives it to each start of the code.
    notifyKit.system.launchedBy = { id: 'reminder' };
    const { notifications, restartApp } = await loadCode();
    return { restartApp, notification: await notifications.getLaunchNotification() };
  }
  const { notification, restartApp } = await launch();
  expect(notification).toMatchObject({ id: 'reminder' });
  restartApp();
  expect((await launch()).notification).toBeUndefined();
  expect((await launch()).notification).toMatchObject({ id: 'reminder' });
});
