import { useEffect, useState } from 'react';

const CHARACTER_TIME = 50;

/** The text as if somebody were typing it. */
export function useTypedOut(text: string): string {
  const [length, setLength] = useState(0);
  const isComplete = length >= text.length;

  useEffect(() => {
    if (isComplete) return;
    const timer = setInterval(() => setLength((typed) => typed + 1), CHARACTER_TIME);
    return () => clearInterval(timer);
  }, [isComplete]);

  return text.slice(0, length);
}
