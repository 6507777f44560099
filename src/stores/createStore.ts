import { create } from 'zustand';
import { subscribeWithSelector } from 'zustand/middleware';

/**
 * Creates a store that components subscribe to and other code reads and writes.
 *
 * @example
 * const isSplashClosed = useAppStore((state) => state.isSplashClosed);
 * useAppStore.setState({ isSplashClosed: true });
 * const stop = useAppStore.subscribe((state) => state.isSplashClosed, (now, before) => {});
 */
export const createStore = <State>(initial: State) => create<State>()(subscribeWithSelector(() => initial));
