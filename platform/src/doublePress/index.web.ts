import { DOUBLE_PRESS_DISTANCE, DOUBLE_PRESS_MS } from './limits';

export { Fragment as DoublePressGuard } from 'react';

interface Place {
  x: number;
  y: number;
  radius: number;
}

/** Where the last press may have been. */
let place: Place | undefined;
/** The control that the finger lies on, or whatever else it lies on. */
let pressed: Element | undefined;
/** The screen has changed under that finger. */
let isCoverDue = false;
/** Lies over that place. */
let shield: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout>;
let changedAt = -Infinity;
let guardedUntil = -Infinity;
/** When Enter or Space was pressed, unless something else has been pressed since. */
let keyPressedAt = Infinity;

/**
 * A second Enter, or one that is held down, would press what the first has changed: a dialog's button that now means something
 * else, or the opener of a closed sheet, which has the focus again.
 */
function followKey(event: KeyboardEvent): void {
  const { key, target, repeat } = event;
  const isTyping = target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;
  const isPress = key === 'Enter' || key === ' ';
  const isTooSoon = repeat || performance.now() - changedAt < DOUBLE_PRESS_MS;
  // Browsers press a button, or send a form, again and again while Enter is held down.
  const isHeldEnter = repeat && key === 'Enter' && !(target instanceof HTMLTextAreaElement);
  if (isHeldEnter || (isPress && !isTyping && changedAt >= keyPressedAt && isTooSoon)) {
    event.preventDefault();
    event.stopImmediatePropagation();
  } else {
    keyPressedAt = isPress ? performance.now() : Infinity;
  }
}

function createShield(): HTMLElement {
  const element = document.createElement('div');
  // Without `touchAction`, two taps would zoom in.
  Object.assign(element.style, { position: 'fixed', touchAction: 'manipulation', userSelect: 'none' });
  // A press on it must not take the focus from the control that has it.
  element.addEventListener('mousedown', (event) => event.preventDefault());
  return element;
}

/** Keeps presses off the place of the last one while it is guarded. */
function coverPlace(): void {
  isCoverDue = false;
  if (!shield || !place) return;
  const { x, y, radius } = place;
  Object.assign(shield.style, {
    left: `${x - radius}px`,
    top: `${y - radius}px`,
    width: `${2 * radius}px`,
    height: `${2 * radius}px`,
  });
  document.body.append(shield);
  clearTimeout(timer);
  timer = setTimeout(() => shield?.remove(), guardedUntil - performance.now());
}

if (typeof document !== 'undefined') {
  shield = createShield();
  const follow = ({ type, target, clientX: x, clientY: y }: PointerEvent) => {
    keyPressedAt = Infinity;
    if (type === 'pointerdown') {
      place = { x, y, radius: DOUBLE_PRESS_DISTANCE };
      // While a screen slides in, the finger can get to another part of the same control.
      pressed = (target as Element).closest('[tabindex]') ?? (target as Element);
      isCoverDue = false;
      return;
    }
    // The click follows now. It must not hit what has come under the finger, but must reach what the finger was put on.
    if (isCoverDue && !pressed?.contains(document.elementFromPoint(x, y))) coverPlace();
    pressed = undefined;
  };
  document.addEventListener('click', () => isCoverDue && coverPlace(), { capture: true });
  document.addEventListener('keydown', followKey, { capture: true });
  for (const type of ['pointerdown', 'pointerup', 'pointercancel'] as const)
    document.addEventListener(type, follow, { capture: true });
}

export function notePressInPage(): void {
  place = { x: 0, y: 0, radius: Math.max(innerWidth, innerHeight) };
  // It can have been a key, whose second press comes here once the page has closed.
  keyPressedAt = performance.now();
}

export function ignoreDoublePress(guardMs = DOUBLE_PRESS_MS): void {
  changedAt = performance.now();
  guardedUntil = Math.max(guardedUntil, changedAt + guardMs);
  // On a busy device the next press can begin before the change that the last one has made is reported.
  if (pressed) isCoverDue = true;
  else coverPlace();
}
