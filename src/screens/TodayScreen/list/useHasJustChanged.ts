import { useEffect, useState } from 'react';

/** Whether the value has changed within the last `ms`. The first value counts as a change. */
export function useHasJustChanged(value: unknown, ms: number): boolean {
  const [change, setChange] = useState({ value, isRecent: true });
  if (change.value !== value) setChange({ value, isRecent: true });
  useEffect(() => {
    const timer = setTimeout(() => setChange({ value, isRecent: false }), ms);
    return () => clearTimeout(timer);
  }, [value, ms]);
  return change.isRecent;
}
