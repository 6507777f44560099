import {
  addNetworkStateListener,
  getNetworkStateAsync,
  type NetworkState as DeviceState,
} from 'expo-network';

import type { NetworkState } from './types';

export type { NetworkState } from './types';

const fromDevice = ({ isInternetReachable, type }: DeviceState): NetworkState => ({
  isInternetReachable: isInternetReachable ?? null,
  type: type ?? 'UNKNOWN',
});

export async function getNetworkState(): Promise<NetworkState> {
  return fromDevice(await getNetworkStateAsync());
}

/** Returns the function that ends the subscription. */
export function onNetworkStateChange(listener: (state: NetworkState) => void): () => void {
  const subscription = addNetworkStateListener((state) => listener(fromDevice(state)));
  return () => subscription.remove();
}
