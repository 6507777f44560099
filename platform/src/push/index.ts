import Constants from 'expo-constants';
import {
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  clearLastNotificationResponse,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  type NotificationResponse,
  type PushNotificationTrigger,
} from 'expo-notifications';
import { Platform } from 'react-native';

import type { OpenedPush, PushChannel, RemotePushes } from './types';

/** Without a connection to Apple, the request never resolves on iOS. The token then arrives as a refresh. */
const TOKEN_TIMEOUT_MS = 10_000;

const handedOut = new Set<string>();
let knownToken: string | undefined;
let pendingTokenRequests = 0;

/** A cold start delivers the same response to the listener and to the launch query. */
function take(response: NotificationResponse | null, channel: PushChannel): OpenedPush | undefined {
  if (!response) return undefined;
  const { identifier, content } = response.notification.request;
  const trigger = response.notification.request.trigger as PushNotificationTrigger | null;
  if (trigger?.type !== 'push' || handedOut.has(identifier)) return undefined;

  const data: Record<string, unknown> = {
    ...trigger.payload,
    ...trigger.remoteMessage?.data,
    ...content.data,
  };
  if ((data.channel === 'braze' ? 'braze' : 'remote') !== channel) return undefined;
  handedOut.add(identifier);
  // The native side would still hold it after the restart that follows a change of language.
  clearLastNotificationResponse();
  return { url: typeof data.url === 'string' ? data.url : undefined };
}

export const remotePushes: RemotePushes = {
  isAvailable: Platform.OS === 'ios' || Constants.expoConfig?.extra?.hasPushServices === true,

  async getToken() {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeout = new Promise<never>((_, reject) => {
      timer = setTimeout(() => reject(new Error('The push token request timed out.')), TOKEN_TIMEOUT_MS);
    });
    pendingTokenRequests++;
    try {
      const { data } = await Promise.race([getDevicePushTokenAsync(), timeout]);
      return (knownToken = data as string);
    } finally {
      pendingTokenRequests--;
      clearTimeout(timer);
    }
  },

  onTokenRefresh(listener) {
    // The library also calls its listeners with the result of every token request.
    addPushTokenListener(({ data }) => {
      if (pendingTokenRequests === 0 && data !== knownToken) listener((knownToken = data as string));
    });
  },

  onOpened(channel, listener) {
    addNotificationResponseReceivedListener((response) => {
      const push = take(response, channel);
      if (push) listener(push);
    });
  },

  getLaunchingPush: async (channel) => take(getLastNotificationResponse(), channel),
};
