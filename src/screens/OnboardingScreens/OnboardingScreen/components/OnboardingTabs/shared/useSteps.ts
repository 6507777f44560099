import { clamp } from '@orlenta/lumetra';
import { useEffect, useState } from 'react';

/**
 * Counts from 0 to `lastStep` while it is active, one step for each interval. Steps are measured from the start, so
 * late timers do not add up, and steps that passed while the app was suspended are skipped.
 */
export function useSteps(lastStep: number, intervalMs: number, isActive = true): number {
  const [step, setStep] = useState(0);

  useEffect(() => {
    if (!isActive) return;
    const startTime = Date.now();
    let timer: ReturnType<typeof setTimeout>;
    const schedule = (next: number) => {
      if (next > lastStep) return;
      const delay = Math.min(startTime + next * intervalMs - Date.now(), intervalMs);
      timer = setTimeout(() => {
        const reached = clamp(Math.floor((Date.now() - startTime) / intervalMs), next, lastStep);
        setStep(reached);
        schedule(reached + 1);
      }, delay);
    };
    schedule(1);
    return () => {
      clearTimeout(timer);
      setStep(0);
    };
  }, [lastStep, intervalMs, isActive]);

  return isActive ? step : 0;
}
