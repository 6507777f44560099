let status = 'undetermined';

/** The user changes the permission in the system's settings. */
export const setPermission = (newStatus: 'granted' | 'denied') => void (status = newStatus);

export const IosAuthorizationStatus = { PROVISIONAL: 3 };

export const getPermissionsAsync = async () => ({ status, canAskAgain: status !== 'denied' });

export function requestPermissionsAsync() {
  status = 'granted';
  return getPermissionsAsync();
}

type Listener = (event: object) => void;

const tokenListeners: Listener[] = [];
const responseListeners: Listener[] = [];
let lastResponse: object | null = null;

export const addPushTokenListener = (listener: Listener) => void tokenListeners.push(listener);

/** Like the native side, it tells the listeners too. */
export async function getDevicePushTokenAsync() {
  const token = { data: 'push-token' };
  tokenListeners.forEach((listener) => listener(token));
  return token;
}

export const getLastNotificationResponse = () => lastResponse;

export function clearLastNotificationResponse() {
  lastResponse = null;
}

/** A cold start delivers the launching response to a new listener as well. */
export function addNotificationResponseReceivedListener(listener: Listener) {
  responseListeners.push(listener);
  const launching = lastResponse;
  if (launching) setTimeout(() => listener(launching));
}

/** For tests: the user taps a notification. Before the app's start, this is the one that launches it. */
export function openNotification(identifier: string, data: object = {}, type = 'push') {
  const response = { notification: { request: { identifier, content: { data }, trigger: { type } } } };
  lastResponse = response;
  responseListeners.forEach((listener) => listener(response));
}
