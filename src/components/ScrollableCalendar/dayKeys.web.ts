import { isRightToLeft } from '@orlenta/platform';
import type { FocusEvent, KeyboardEvent } from 'react';

const STEPS: Record<string, number> = {
  ArrowDown: 7,
  ArrowUp: -7,
  ArrowRight: isRightToLeft ? -1 : 1,
  ArrowLeft: isRightToLeft ? 1 : -1,
};

const daysOf = (calendar: HTMLElement) => Array.from(calendar.querySelectorAll('button'));
const topOf = (element: HTMLElement) => element.getBoundingClientRect().top;

/** The day that last had the focus. */
let lastDay: HTMLElement | undefined;

/** Makes all days of the month list a single stop of the Tab key. The arrow keys move the focus by day and by week. */
export const dayKeys: object = {
  onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
    const days = daysOf(event.currentTarget);
    const day = event.target as HTMLButtonElement;
    if (event.key === 'Tab') {
      // The browser looks for the next control after this event. Without any stop inside, that would be the list itself.
      const others = days.filter((other) => other !== day);
      for (const other of others) other.tabIndex = -1;
      setTimeout(() => others.forEach((other) => (other.tabIndex = 0)));
    }
    const step = STEPS[event.key];
    if (!step) return;
    event.preventDefault();
    const next = days[days.indexOf(day) + step];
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
