import { AccessibilityInfo, type View } from 'react-native';

/** Moves the screen reader to a heading, which it then reads. */
export function readFrom(heading: View | null): void {
  if (heading) AccessibilityInfo.sendAccessibilityEvent(heading, 'focus');
}

/** No-op on phones, which follow a change of the screen themselves. */
export function followScreen(_routeKey: string | undefined): void {}

/** No-op on phones, which have no keyboard focus. */
export function returnFocus(_opener: object | null): void {}

/** Props for the outermost view of a list's row. No-op on phones. */
export const listRow = (_id: string | null): object => ({});
