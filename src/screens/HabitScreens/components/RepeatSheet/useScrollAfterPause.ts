import { useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

const PAUSE_MS = 3000;
/** The scrolling takes up to half a second. Then eyes and finger need a moment to follow. */
const SCROLL_MS = 950;

/**
 * Scrolls to the end of a sheet, where something has appeared, but only when the user pauses: at once, the content would
 * move under the next press.
 *
 * @param choice changes with every press
 */
export function useScrollAfterPause(choice: unknown) {
  const scrollView = useRef<ScrollView>(null);
  const [isScrollDue, setIsScrollDue] = useState(false);
  const [isScrolling, setIsScrolling] = useState(false);

  useEffect(() => {
    if (!isScrollDue) return;
    const timer = setTimeout(() => {
      setIsScrollDue(false);
      setIsScrolling(true);
      scrollView.current?.scrollToEnd({ animated: true });
    }, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isScrollDue, choice]);

  useEffect(() => {
    if (!isScrolling) return;
    const timer = setTimeout(() => setIsScrolling(false), SCROLL_MS);
    return () => clearTimeout(timer);
  }, [isScrolling]);

  return { scrollView, isScrolling, setIsScrollDue };
}
