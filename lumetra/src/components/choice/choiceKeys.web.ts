import type { FocusEvent, KeyboardEvent } from 'react';

import { isRightToLeft } from '@orlenta/platform';

/** Presses the control with the space bar, which react-native-web supports only for buttons. */
export const spaceKey: object = {
  onKeyDownCapture: (event: KeyboardEvent<HTMLElement>) => {
    if (event.key !== ' ' || event.target !== event.currentTarget) return;
    event.preventDefault();
    if (!event.repeat) event.currentTarget.click();
  },
};

/** By how many controls an arrow key moves the focus through a group. */
export const ARROW_STEPS: Partial<Record<string, number>> = {
  ArrowDown: 1,
  ArrowUp: -1,
  ArrowRight: isRightToLeft ? -1 : 1,
  ArrowLeft: isRightToLeft ? 1 : -1,
};

/** The choice to which an arrow key, Home or End leads. In a grid, the keys up and down stay in their column. */
function choiceFor({ key, currentTarget, target }: KeyboardEvent<HTMLElement>): HTMLElement | undefined {
  const choices = Array.from(
    // The other pages of a calendar are inert.
    currentTarget.querySelectorAll<HTMLElement>('[role="radio"]:not([aria-disabled="true"], [inert] *)'),
  );
  if (key === 'Home' || key === 'End') return choices.at(key === 'Home' ? 0 : -1);
  const step = ARROW_STEPS[key];
  if (!step) return undefined;
  const leftOf = (element: HTMLElement) => element.getBoundingClientRect().left;
  const current = target as HTMLElement;
  const column = choices.filter((choice) => leftOf(choice) === leftOf(current));
  const line = /Up|Down/.test(key) && column.length > 1 ? column : choices;
  return line.at((line.indexOf(current) + step) % line.length);
}

/**
 * Lets this press of Tab leave the group: the browser looks for the next control once this event has ended, and then moves the
 * focus there. The focused control stays a stop, because the browser would otherwise stop at the scrolling area around it.
 *
 * @param controls a CSS selector
 */
export function leaveGroup(group: HTMLElement, controls: string): void {
  const stops = Array.from(group.querySelectorAll<HTMLElement>(`${controls}[tabindex="0"]:not(:focus)`));
  for (const stop of stops) stop.tabIndex = -1;
  group.addEventListener('focusout', () => stops.forEach((stop) => (stop.tabIndex = 0)), { once: true });
}

/**
 * Makes a radio group a single stop of the Tab key. The arrow keys move the focus through it, and select unless
 * `isChoosing` is false.
 */
export const arrowKeys = ({ isChoosing = true } = {}): object => ({
  onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
    // The group can also hold its focused title, from which Tab leads to the choices.
    const isOnRadio = (event.target as HTMLElement).matches('[role="radio"]');
    if (event.key === 'Tab' && isOnRadio && !event.defaultPrevented)
      leaveGroup(event.currentTarget, '[role="radio"]');
    const next = choiceFor(event);
    if (!next) return;
    event.preventDefault();
    next.focus();
    if (isChoosing) next.click();
  },
  onFocus: ({ currentTarget, target, relatedTarget }: FocusEvent<HTMLElement>) => {
    const isEntered =
      !currentTarget.contains(relatedTarget) && target.matches('[role="radio"]:focus-visible');
    if (isEntered) currentTarget.querySelector<HTMLElement>('[role="radio"][aria-checked="true"]')?.focus();
  },
});
