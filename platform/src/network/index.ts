import {
  addNetworkStateListener,
  getNetworkStateAsync,
  type NetworkState as DeviceState,
} from 'expo-network';

import { serverAnswers } from './serverAnswers';
import type { NetworkState } from './types';

export type { NetworkState } from './types';

const fromDevice = ({ isInternetReachable, type }: DeviceState): NetworkState => ({
  isInternetReachable: isInternetReachable ?? null,
  type: type ?? 'UNKNOWN',
});

export async function getNetworkState(): Promise<NetworkState> {
  const device = await getNetworkStateAsync();
  // Android calls a Wi-Fi without internet unreachable, also when the server is in it.
  const isLocalOnly = device.isConnected && device.isInternetReachable === false;
  return fromDevice(isLocalOnly ? { ...device, isInternetReachable: await serverAnswers() } : device);
}

/** Reports what the system says; confirm a loss with `getNetworkState`. Returns the function that ends the subscription. */
export function onNetworkStateChange(listener: (state: NetworkState) => void): () => void {
  const subscription = addNetworkStateListener((state) => listener(fromDevice(state)));
  return () => subscription.remove();
}
