import type { RemotePushes } from './types';

export const remotePushes: RemotePushes = {
  isAvailable: false,
  getToken: () => Promise.reject(new Error('A browser has no push token.')),
  onTokenRefresh() {},
  onOpened() {},
  getLaunchingPush: async () => undefined,
};
