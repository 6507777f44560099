import { createContext, Script } from 'node:vm';

import { expoModules } from './expoModules';
import type { Phone } from './Phone';
import { reactNativeModules } from './reactNativeModules';
import { Screen } from './screen';
import { stub } from './stubs';

const FRAME_MS = 16;
/** The log level of `console.log` and `console.info`. */
const INFO = 1;

/** Runs a release bundle as a phone does: evaluates it, then starts its root component. */
export function startRelease(bundle: Script, phone: Phone) {
  const errors: string[] = [];
  const screen = new Screen();
  const callables = new Map<string, () => Record<string, (...args: unknown[]) => void>>();
  const call = (module: string, method: string, ...args: unknown[]) =>
    callables.get(module)!()[method]!(...args);
  const emit = (event: string, argument: unknown) => call('RCTDeviceEventEmitter', 'emit', event, argument);

  const timers = new Set<number>();
  const startTimer =
    (start: typeof setTimeout | typeof setInterval) =>
    (callback: (...args: unknown[]) => void, milliseconds = 0, ...args: unknown[]) => {
      const timer = Number(start(callback, milliseconds, ...args));
      timers.add(timer);
      return timer;
    };

  // A context of its own has none of Node's globals, as Hermes.
  const context = createContext({
    ...{ TextEncoder, atob, btoa },
    setTimeout: startTimer(setTimeout),
    setInterval: startTimer(setInterval),
    clearTimeout,
    clearInterval,
    requestAnimationFrame: (callback: (now: number) => void) =>
      startTimer(setTimeout)(() => callback(performance.now()), FRAME_MS),
    cancelAnimationFrame: clearTimeout,
    HermesInternal: { hasPromise: () => true },
    RN$Bridgeless: true,
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    RN$registerCallableModule: (name: string, module: () => never) => callables.set(name, module),
    nativeFabricUIManager: stub(screen.uiManager),
    nativeModuleProxy: reactNativeModules(phone, emit, (error) => errors.push(error)),
    nativeLoggingHook: (message: string, level: number) => void (level > INFO && console.log(message)),
    nativePerformanceNow: () => performance.now(),
    expo: expoModules(phone),
    __workletsModuleProxy: stub({}),
    __reanimatedModuleProxy: stub({}),
  });
  Object.assign(context, { global: context, window: context, self: context });
  bundle.runInContext(context);
  if (errors.length > 0) throw new Error(errors.join('\n\n'));
  call('AppRegistry', 'runApplication', 'main', { rootTag: 1, initialProps: {}, fabric: true });

  return {
    errors,
    screen,
    stop: () => timers.forEach((timer) => clearTimeout(timer)),
  };
}
