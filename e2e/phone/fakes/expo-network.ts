import type { NetworkState } from 'expo-network';

type Listener = (state: NetworkState) => void;

const listeners = new Set<Listener>();
let state = { type: 'WIFI', isConnected: true, isInternetReachable: true } as NetworkState;

/** What the system says about the network from now on. Requests to the back end still succeed. */
export function setNetwork(type: 'WIFI' | 'CELLULAR' | 'NONE', isInternetReachable: boolean): void {
  state = { type, isConnected: type !== 'NONE', isInternetReachable } as NetworkState;
  listeners.forEach((listener) => listener(state));
}

export const getNetworkStateAsync = async () => state;

export function addNetworkStateListener(listener: Listener) {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) };
}
