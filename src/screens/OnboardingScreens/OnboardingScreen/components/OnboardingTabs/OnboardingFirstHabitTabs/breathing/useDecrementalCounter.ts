import { useQelAppStateStatus as useHabitAppStateStatus } from '@orlenta/lumetra';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { cancelAnimation, Easing, ReduceMotion, useSharedValue, withTiming } from 'react-native-reanimated';

/** The least time that a counter has left when the app comes back from the background. */
const MINIMUM_DURATION_FOR_COUNTERS = 3;
const MINIMUM_DURATION_FOR_COUNTERS_MS = MINIMUM_DURATION_FOR_COUNTERS * 1000;

interface DecrementalCounterOptions {
  /** In seconds. */
  duration: number;
  /** The lowest value that `counter` shows. */
  finishAt?: number;
  isCounterActive: boolean;
  onFinish?: () => void;
}

/**
 * Counts down in the foreground only. `counter` is in whole seconds, `counterProgress` is an animated value in
 * milliseconds. Timers drive the count: an animation would end at once on a device that asks for less motion.
 */
export function useDecrementalCounter({
  duration,
  finishAt = 0,
  isCounterActive,
  onFinish,
}: DecrementalCounterOptions) {
  const isInFront = useHabitAppStateStatus() === 'foreground';
  const counterProgress = useSharedValue(duration * 1000);
  const [secondsLeft, setSecondsLeft] = useState(duration);
  const run = useRef<{ endTime: number; isFinished?: boolean }>(undefined);
  const finish = useEffectEvent(() => onFinish?.());

  useEffect(() => {
    if (!isCounterActive) {
      run.current = undefined;
      return counterProgress.set(duration * 1000);
    }
    if (!isInFront || run.current?.isFinished) return;

    const leftMs = run.current
      ? Math.max(run.current.endTime - Date.now(), MINIMUM_DURATION_FOR_COUNTERS_MS)
      : duration * 1000;
    const endTime = Date.now() + leftMs;
    run.current = { endTime };
    counterProgress.set(leftMs);
    counterProgress.set(
      withTiming(0, { duration: leftMs, easing: Easing.linear, reduceMotion: ReduceMotion.Never }),
    );

    let timer: ReturnType<typeof setTimeout>;
    const show = (seconds: number) => {
      setSecondsLeft(seconds);
      if (seconds > 0)
        timer = setTimeout(() => show(seconds - 1), endTime - (seconds - 1) * 1000 - Date.now());
      else {
        run.current = { endTime, isFinished: true };
        finish();
      }
    };
    show(Math.ceil(leftMs / 1000));
    return () => {
      clearTimeout(timer);
      cancelAnimation(counterProgress);
    };
  }, [isInFront, isCounterActive, duration, counterProgress]);

  return { counter: Math.max(isCounterActive ? secondsLeft : duration, finishAt), counterProgress };
}
