import { DOUBLE_PRESS_DISTANCE, DOUBLE_PRESS_MS } from './limits';

export { Fragment as DoublePressGuard } from 'react';

interface Place {
  x: number;
  y: number;
  radius: number;
}

/** Where the last press may have been. */
let place: Place | undefined;
let isPressing = false;
/** Lies over that place. */
let shield: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout>;
let changedAt = -Infinity;
/** What the last press was made on, if it was made by Enter or Space. */
let keyTarget: EventTarget | null = null;

/** What closes gives the focus back to its opener, so a second Enter would open it again. */
function followKey(event: KeyboardEvent): void {
  const { key, target } = event;
  const isTyping = target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;
  const isPress = (key === 'Enter' || key === ' ') && !isTyping;
  const hasFocusMoved = keyTarget !== null && keyTarget !== target;
  if (isPress && hasFocusMoved && performance.now() - changedAt < DOUBLE_PRESS_MS) {
    event.preventDefault();
    event.stopImmediatePropagation();
  } else {
    keyTarget = isPress ? target : null;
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

if (typeof document !== 'undefined') {
  shield = createShield();
  const follow = ({ type, clientX: x, clientY: y }: PointerEvent) => {
    isPressing = type === 'pointerdown';
    if (isPressing) place = { x, y, radius: DOUBLE_PRESS_DISTANCE };
    keyTarget = null;
  };
  document.addEventListener('keydown', followKey, { capture: true });
  for (const type of ['pointerdown', 'pointerup', 'pointercancel'] as const)
    document.addEventListener(type, follow, { capture: true });
}

export function notePressInPage(): void {
  place = { x: 0, y: 0, radius: Math.max(innerWidth, innerHeight) };
}

export function ignoreDoublePress(): void {
  changedAt = performance.now();
  // On a busy device the next press can begin before the change that the last one has made is reported.
  if (!shield || !place || isPressing) return;
  const { x, y, radius } = place;
  Object.assign(shield.style, {
    left: `${x - radius}px`,
    top: `${y - radius}px`,
    width: `${2 * radius}px`,
    height: `${2 * radius}px`,
  });
  document.body.append(shield);
  clearTimeout(timer);
  timer = setTimeout(() => shield?.remove(), DOUBLE_PRESS_MS);
}
