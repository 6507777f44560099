import { useEffect, useState } from 'react';

/**
 * Whether the value has changed within the last `ms`: by default as long as a press may still be aimed at what was there
 * before. Undefined says that nothing was there.
 */
export function useHasJustChanged(value: unknown, ms = 500): boolean {
  const [change, setChange] = useState({ value, isRecent: false });
  if (change.value !== value) setChange({ value, isRecent: change.value !== undefined });
  useEffect(() => {
    const timer = setTimeout(() => setChange({ value, isRecent: false }), ms);
    return () => clearTimeout(timer);
  }, [value, ms]);
  return change.isRecent;
}
