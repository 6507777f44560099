import { ARROW_STEPS, leaveGroup } from '@orlenta/lumetra';
import type { FocusEvent, KeyboardEvent } from 'react';

const daysOf = (calendar: HTMLElement) => Array.from(calendar.querySelectorAll('button'));
const topOf = (element: HTMLElement) => element.getBoundingClientRect().top;

/** The day that last had the focus. */
let lastDay: HTMLElement | undefined;

/** Makes all days of the month list a single stop of the Tab key. The arrow keys move the focus by day and by week. */
export const dayKeys: object = {
  onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
    const days = daysOf(event.currentTarget);
    const day = event.target as HTMLButtonElement;
    if (event.key === 'Tab') leaveGroup(event.currentTarget, 'button');
    const step = ARROW_STEPS[event.key];
    if (!step) return;
    event.preventDefault();
    const next = days[days.indexOf(day) + step * (/Up|Down/.test(event.key) ? 7 : 1)];
    if (next) next.focus();
    // An earlier month loads when the top of the list comes into view.
    else day.scrollIntoView({ block: 'center' });
  },
  onFocus: ({ currentTarget: calendar, target: day, relatedTarget }: FocusEvent<HTMLElement>) => {
    const isEntered = !calendar.contains(relatedTarget) && day.matches(':focus-visible');
    const stop =
      (lastDay?.isConnected && lastDay) ||
      calendar.querySelector<HTMLElement>('[aria-current="date"]') ||
      // The list also holds months above the visible ones.
      daysOf(calendar).find((other) => topOf(other) >= topOf(calendar));
    lastDay = day;
    if (!isEntered || !stop || stop === day) return;
    // The browser has scrolled to the day that it found, and would now move this one to the middle.
    stop.focus({ preventScroll: true });
    stop.scrollIntoView({ block: 'nearest' });
  },
};
