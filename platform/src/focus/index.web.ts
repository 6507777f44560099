import type { View } from 'react-native';

import { isTouchScreen } from '../keyboard';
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

const ROWS = '[data-row]';

/** Lets the focus find the row again after its list was drawn anew. */
export const listRow = (id: string | null): object => ({ dataSet: { row: id } });

const findRows = () => Array.from(document.querySelectorAll<HTMLElement>(ROWS));

/** A control that had the focus. */
interface Place {
  /** A closed screen would otherwise stay in memory. */
  control: WeakRef<HTMLElement>;
  /** The ids of the control's row, of the next one, and of the previous one. */
  rowIds: string[];
}

function placeOf(control: HTMLElement): Place {
  const row = control.closest<HTMLElement>(ROWS);
  const rows = row ? findRows() : [];
  const index = row ? rows.indexOf(row) : 0;
  const nearest = [row, rows[index + 1], rows[index - 1]];
  return { control: new WeakRef(control), rowIds: nearest.flatMap((near) => near?.dataset.row ?? []) };
}

/** The control itself. When it is gone, the first one of the same row, or else of the next row. */
function controlAt(place: Place | undefined): HTMLElement | null | undefined {
  const control = place?.control.deref();
  if (control && isReachable(control)) return control;
  const rows = findRows().filter(isReachable);
  return place?.rowIds
    .map((id) => rows.find(({ dataset }) => dataset.row === id))
    .find((row) => row !== undefined)
    ?.querySelector<HTMLElement>('[tabindex="0"]');
}

/** The most recently focused controls, latest first. */
let focused: Place[] = [];
/** Where the focus was when a screen was covered, by the key of its route. */
const places = new Map<string, Place>();
let shownKey: string | undefined;
let timer: ReturnType<typeof setInterval>;

function remember({ target }: FocusEvent): void {
  const element = target as HTMLElement;
  if (!element.closest(DIALOGS) && !element.matches(HEADINGS))
    focused = [placeOf(element), ...focused].slice(0, 5);
}

/** Gives the focus back when a layer has closed. Its opener may be gone, as the actions of a swiped row are. */
export function returnFocus(opener: HTMLElement | null): void {
  const control = opener && isReachable(opener) ? opener : controlAt(focused[0]);
  if (control) control.focus({ preventScroll: true });
  // The list is being drawn anew. Until then, nothing in the closed layer may have the focus.
  else (document.activeElement as HTMLElement | null)?.blur();
}

/** Whether the control was in a list, and has disappeared from it. */
const isRemoved = (place: Place | undefined): place is Place =>
  place !== undefined && place.rowIds.length > 0 && !place.control.deref()?.isConnected;

let recoveryTimer: ReturnType<typeof setTimeout>;

/** Finds the focus again that was in a list while the list was drawn anew. */
function recoverFocus(): void {
  const [place] = focused;
  if (!isRemoved(place)) return;
  clearTimeout(recoveryTimer);
  // Long lists draw their rows in several steps.
  recoveryTimer = setTimeout(() => {
    if (!document.activeElement?.matches(`body, ${HEADINGS}`)) return;
    const control = controlAt(place);
    control?.focus({ preventScroll: true });
    if (control?.matches(':focus-visible')) control.scrollIntoView({ block: 'nearest' });
  }, POLL_MS);
}

/** How long after the last other key a list can take until it is drawn again. */
const MAX_REDRAW_MS = 3000;
let otherKeyAt = 0;

/** Ignores the Tab key while the list that had the focus is drawn anew. It would lead to the top of the page. */
function holdTab(event: KeyboardEvent): void {
  if (event.key !== 'Tab') otherKeyAt = performance.now();
  else if (
    document.activeElement === document.body &&
    isRemoved(focused[0]) &&
    performance.now() - otherKeyAt < MAX_REDRAW_MS
  )
    event.preventDefault();
}

function headingInFront(): HTMLElement | undefined {
  const headings = Array.from(document.querySelectorAll<HTMLElement>(HEADINGS)).filter(
    (heading) => isReachable(heading) && !heading.closest(DIALOGS),
  );
  return headings.find((heading) => heading.matches('h1')) ?? headings[0];
}

/** Moves the focus to where it was on this screen. On a touch screen a text field would open the keyboard. */
function returnTo(place: Place | undefined): void {
  const control = controlAt(place);
  const opensKeyboard = control?.matches(TEXT_FIELDS) && isTouchScreen();
  if (!opensKeyboard) control?.focus({ preventScroll: true });
}

/** Names the page after the heading of the new screen, and moves a focus that the old screen has left behind. */
export function followScreen(key: string | undefined): void {
  if (key === undefined || key === shownKey) return;
  const isStart = shownKey === undefined;
  if (isStart) {
    document.addEventListener('focusin', remember);
    // Pressed buttons keep the event from bubbling.
    document.addEventListener('keydown', holdTab, { capture: true });
    new MutationObserver(recoverFocus).observe(document.body, { childList: true, subtree: true });
  }
  const left = focused.find(({ control }) => control.deref()?.closest('body [inert]'));
  if (shownKey !== undefined && left) places.set(shownKey, left);
  const place = places.get(key);
  places.delete(key);
  // The list that it was in may be drawn later. The lists of other screens do not matter here.
  focused = place ? [place] : [];
  shownKey = key;

  let polls = 0;
  clearInterval(timer);
  timer = setInterval(() => {
    if (controlInUse()?.closest(DIALOGS)) return;
    if (!controlInUse()) returnTo(place);
    const heading = headingInFront();
    nameAfter(heading);
    if (!heading && ++polls < MAX_POLLS) return;
    clearInterval(timer);
    if (heading && !isStart && !controlInUse()) focusHeading(heading);
  }, POLL_MS);
}
