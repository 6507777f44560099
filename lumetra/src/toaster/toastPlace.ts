import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { scaleHeight, scaleWidth } from '../scaling';

/** Heights below the status bar, with the gap above a modal sheet. */
const HEADER_HEIGHT = { screen: scaleWidth(48), modal: scaleWidth(64) + scaleHeight(12) };

interface Header {
  /** The lower edge. */
  bottom: number;
  /** Whether its screen is in front. */
  isShown: () => boolean;
}

/** The headers of all open screens, the latest last. */
const headers: Header[] = [];
const listeners = new Set<() => void>();
const reportChange = () => listeners.forEach((listener) => listener());

/**
 * While the calling screen is in front, toasts leave its header free: the title, and the button to go back.
 * `heightBelow` is the height of what else they must not cover.
 */
export function useToastsBelowHeader(kind: keyof typeof HEADER_HEIGHT, heightBelow = 0): void {
  const bottom = useSafeAreaInsets().top + HEADER_HEIGHT[kind] + heightBelow;
  const screen = useContext(NavigationContext);
  useEffect(() => {
    const header: Header = { bottom, isShown: () => screen?.isFocused() ?? true };
    headers.push(header);
    reportChange();
    const stopFollowing = screen?.addListener('focus', reportChange);
    return () => {
      stopFollowing?.();
      headers.splice(headers.indexOf(header), 1);
    };
  }, [bottom, screen]);
}

function toastTop(safeAreaTop: number): number {
  const header = headers.findLast(({ isShown }) => isShown());
  return header ? header.bottom + scaleHeight(4) : safeAreaTop + scaleHeight(20);
}

/** A toast's distance from the top of the screen. It moves down when a screen with a header opens beneath it. */
export function useToastTop(): number {
  const safeAreaTop = useSafeAreaInsets().top;
  const [top, setTop] = useState(() => toastTop(safeAreaTop));
  useEffect(() => {
    const makeRoom = () => setTop((current) => Math.max(current, toastTop(safeAreaTop)));
    listeners.add(makeRoom);
    return () => void listeners.delete(makeRoom);
  }, [safeAreaTop]);
  return top;
}
