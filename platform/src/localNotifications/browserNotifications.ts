import type { LocalNotification } from './types';

const WORKER_URL = '/notificationWorker.js';

const shown = new Set<Notification>();
let onPress: ((notification: LocalNotification) => void) | undefined;

/** Chrome on Android and Safari on iOS show notifications only through a service worker. */
async function showThroughWorker(title: string, options: NotificationOptions): Promise<void> {
  await navigator.serviceWorker.register(WORKER_URL);
  await (await navigator.serviceWorker.ready).showNotification(title, options);
}

export async function showNotification(notification: LocalNotification): Promise<void> {
  if (typeof Notification === 'undefined' || Notification.permission !== 'granted') return;
  const options = { body: notification.body, icon: '/notificationIcon.png', data: notification };
  let banner: Notification;
  try {
    banner = new Notification(notification.title, options);
  } catch {
    return showThroughWorker(notification.title, options);
  }
  shown.add(banner);
  banner.onclose = () => shown.delete(banner);
  banner.onclick = () => {
    window.focus();
    banner.close();
    onPress?.(notification);
  };
}

export function onShownNotificationPress(listener: (notification: LocalNotification) => void): void {
  onPress = listener;
  globalThis.navigator?.serviceWorker?.addEventListener('message', ({ data }) => {
    if (data?.pressedNotification) listener(data.pressedNotification);
  });
}

export async function closeShownNotifications(): Promise<void> {
  const worker = await globalThis.navigator?.serviceWorker?.getRegistration();
  for (const banner of [...shown, ...((await worker?.getNotifications()) ?? [])]) banner.close();
}
