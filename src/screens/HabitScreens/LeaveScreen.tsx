import { useGoBackIf } from '#/hooks';

/** In place of a screen that has nothing to show: goes back at once. */
export function LeaveScreen() {
  useGoBackIf(true);
  return null;
}
