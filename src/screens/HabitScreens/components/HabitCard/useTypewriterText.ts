import { useEffect, useState } from 'react';

const CHARACTER_INTERVAL_MS = 50;

/** Reveals the text one character at a time. */
export function useTypewriterText(text: string): string {
  const [length, setLength] = useState(0);
  const isComplete = length >= text.length;

  useEffect(() => {
    if (isComplete) return;
    const timer = setInterval(() => setLength((typed) => typed + 1), CHARACTER_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [isComplete]);

  return text.slice(0, length);
}
