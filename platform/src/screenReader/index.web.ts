import type { View } from 'react-native';

import { elementOf } from '../viewElement';

const HEADINGS = 'h1, h2, h3, h4';
const TEXT_FIELDS = 'input, textarea';
const DIALOGS = '[role="dialog"], [role="alertdialog"]';

const POLL_MS = 100;
/** Ten seconds, because a screen may still have to be downloaded. The time behind a dialog does not count. */
const MAX_POLLS = 100;

const isReachable = (element: Element) =>
  element.isConnected &&
  !element.closest('[inert], [aria-hidden="true"]') &&
  element.getClientRects().length > 0;

/** The focus stays with a control in use, such as a text field or the tab that was pressed. */
const controlInUse = () => {
  const { activeElement } = document;
  return activeElement && activeElement !== document.body && isReachable(activeElement)
    ? activeElement
    : undefined;
};

/** The title before the first heading was found. */
let appName: string | undefined;

function nameAfter(heading: HTMLElement | undefined): void {
  appName ??= document.title;
  const text = heading?.innerText.replace(/\s+/g, ' ');
  document.title = text ? `${text} – ${appName}` : appName;
}

let focusTimer: ReturnType<typeof setTimeout>;

/** Tries again while the heading cannot take the focus, because it is invisible before its entering animation begins. */
function focusHeading(heading: HTMLElement, triesLeft = MAX_POLLS): void {
  clearTimeout(focusTimer);
  heading.tabIndex = -1;
  heading.style.outline = 'none';
  heading.focus({ preventScroll: true });
  const { activeElement } = document;
  if (activeElement === heading || triesLeft === 0) return;
  focusTimer = setTimeout(() => {
    const hasMovedOn = ![activeElement, document.body].includes(document.activeElement);
    if (isReachable(heading) && !hasMovedOn) focusHeading(heading, triesLeft - 1);
  }, POLL_MS);
}

/** Moves the screen reader and the keyboard to a heading, after which the page is then named. */
export function readFrom(view: View | null): void {
  const heading = elementOf(view);
  if (!heading || !isReachable(heading)) return;
  nameAfter(heading);
  if (!controlInUse()?.matches(TEXT_FIELDS)) focusHeading(heading);
}

/** The most recently focused elements, latest first. */
let focused: Element[] = [];
/** The control that had the focus when a screen was covered, by the key of its route. */
const places = new Map<string, HTMLElement>();
let shownKey: string | undefined;
let timer: ReturnType<typeof setInterval>;

function remember({ target }: FocusEvent): void {
  const element = target as Element;
  if (!element.closest(DIALOGS)) focused = [element, ...focused].slice(0, 5);
}

function headingInFront(): HTMLElement | undefined {
  const headings = Array.from(document.querySelectorAll<HTMLElement>(HEADINGS)).filter(
    (heading) => isReachable(heading) && !heading.closest(DIALOGS),
  );
  return headings.find((heading) => heading.matches('h1')) ?? headings[0];
}

/** Where the user was on this screen. On a touch screen a text field would open the keyboard. */
function placeOf(key: string): HTMLElement | undefined {
  const place = places.get(key);
  const opensKeyboard = place?.matches(TEXT_FIELDS) && matchMedia('(pointer: coarse)').matches;
  return place && isReachable(place) && !opensKeyboard ? place : undefined;
}

/** Names the page after the heading of the new screen, and moves a focus that the old screen has left behind. */
export function followScreen(key: string | undefined): void {
  if (key === undefined || key === shownKey) return;
  const isStart = shownKey === undefined;
  if (isStart) document.addEventListener('focusin', remember);
  const left = focused.find((element) => element.isConnected && element.closest('[inert]'));
  if (shownKey !== undefined && left) places.set(shownKey, left as HTMLElement);
  // A closed screen would otherwise stay in memory.
  places.forEach((place, other) => place.isConnected || places.delete(other));
  shownKey = key;

  let polls = 0;
  clearInterval(timer);
  timer = setInterval(() => {
    const inUse = controlInUse();
    if (inUse?.closest(DIALOGS)) return;
    const heading = headingInFront();
    nameAfter(heading);
    if (!heading && ++polls < MAX_POLLS) return;
    clearInterval(timer);
    if (inUse || isStart) return;
    const place = placeOf(key);
    if (place) place.focus({ preventScroll: true });
    else if (heading) focusHeading(heading);
  }, POLL_MS);
}
