import { LumetraPubSub, PopUpQueue } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { beforeEach, expect, it, vi } from 'vitest';

import { AppStartedPubSubData } from '#/messages';
import { useUserStore } from '#/stores';

import { NotificationPermissionStatus } from '../notifications/INotificationPermissionController';
import { ReminderPermissionPopUpItem } from './ReminderPermissionPopUpItem';

vi.mock('#/navigation/isTabInFront', () => ({ isTabInFront: () => true }));

const requestPermissionCustom = vi.fn(() => new Promise(() => {}));
const loadReminders = vi.fn();

beforeEach(() => {
  vi.clearAllMocks();
  vi.useFakeTimers();
  useUserStore.setState({ userSummary: { onboardingCompleted: true } });
  loadReminders.mockResolvedValue({ isSuccessful: true, data: [{}] });
  const services = {
    ICrashlyticsService: { recordError: (error: unknown) => expect.fail(String(error)) },
    IdentityApiService: { getCredentials: () => undefined },
    INotificationPermissionController: {
      getPermissionStatus: async () => NotificationPermissionStatus.NOT_DETERMINED,
      requestPermissionCustom,
    },
    IQueryProcessor: { processAsync: loadReminders },
    IWalkthroughTutorialService: { getIsWalkthroughActive: () => false },
  };
  Object.entries(services).forEach(([token, service]) => container.registerInstance(token, service));
});

it('asks later when the reminders fail to load', async () => {
  loadReminders.mockResolvedValueOnce({ isSuccessful: false });
  const queue = new PopUpQueue();
  container.registerInstance('IPopUpQueue', queue);
  queue.pushItem(new ReminderPermissionPopUpItem());
  await vi.advanceTimersByTimeAsync(1000);
  expect(requestPermissionCustom).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(requestPermissionCustom).toHaveBeenCalledOnce();
});

it('lets the next pop-up show when Android closes the question with its window', async () => {
  const show = vi.fn(async () => true);
  const queue = new PopUpQueue();
  queue.pushItems([
    new ReminderPermissionPopUpItem(),
    { show, setFlowCompleteListener() {}, removeFlowCompleteListener() {} },
  ]);
  await vi.advanceTimersByTimeAsync(1000);
  expect([requestPermissionCustom, show].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);

  LumetraPubSub.publishSync(new AppStartedPubSubData({ nativeStartTimestamp: 0, jsStartTimestamp: 0 }));
  await vi.advanceTimersByTimeAsync(1000);
  expect(show).toHaveBeenCalled();
});
