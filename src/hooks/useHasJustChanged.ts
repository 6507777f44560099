import { useEffect, useState } from 'react';

/**
 * Whether the value has changed within the last `ms`: by default as long as a press may still be aimed at what was there
 * before.
 */
export function useHasJustChanged(value: unknown, ms = 500): boolean {
  const [change, setChange] = useState({ value, isRecent: false });
  if (change.value !== value) setChange({ value, isRecent: true });
  useEffect(() => {
    const timer = setTimeout(() => setChange({ value, isRecent: false }), ms);
    return () => clearTimeout(timer);
  }, [value, ms]);
  return change.isRecent;
}
