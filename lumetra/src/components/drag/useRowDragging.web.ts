import { useEffect } from 'react';

/** A mouse that has moved further than this drags the row, and does not press what lies beneath it. */
const DRAG_TOLERANCE_PX = 6;

/** The element around the target that scrolls sideways. Inside a text field, a drag selects text instead. */
function rowAround(target: Element): Element | undefined {
  if (target.closest('input, textarea')) return undefined;
  for (let element: Element | null = target; element; element = element.parentElement) {
    const isWider = element.scrollWidth > element.clientWidth + 1;
    if (isWider && /auto|scroll/.test(getComputedStyle(element).overflowX)) return element;
  }
  return undefined;
}

/** Lets a mouse drag every row that scrolls sideways, because these rows have no scroll bar. Used once, at the root. */
export function useRowDragging(): void {
  useEffect(() => {
    let drag: { row: Element; x: number; offset: number; isHeld: boolean; hasMoved: boolean } | undefined;
    const listening = new AbortController();
    const listen = <Type extends keyof DocumentEventMap>(
      type: Type,
      onEvent: (event: DocumentEventMap[Type]) => void,
    ) => document.addEventListener(type, onEvent, { capture: true, signal: listening.signal });

    listen('pointerdown', ({ pointerType, button, target, clientX }) => {
      const row = pointerType === 'mouse' && button === 0 ? rowAround(target as Element) : undefined;
      drag = row && { row, x: clientX, offset: row.scrollLeft, isHeld: true, hasMoved: false };
    });
    listen('pointerup', () => drag && (drag.isHeld = false));
    listen('pointermove', ({ buttons, clientX }) => {
      if (!drag || buttons === 0) return;
      const distance = clientX - drag.x;
      drag.hasMoved ||= Math.abs(distance) > DRAG_TOLERANCE_PX;
      if (drag.hasMoved) drag.row.scrollLeft = drag.offset - distance;
    });
    listen('click', (event) => {
      // Keyboard and scripted clicks have no detail.
      if (!drag?.hasMoved || event.detail === 0) return;
      event.preventDefault();
      event.stopPropagation();
    });
    // Otherwise the browser drags the picture or selects the text under the mouse.
    listen('dragstart', (event) => drag?.isHeld && event.preventDefault());
    listen('selectstart', (event) => drag?.isHeld && event.preventDefault());
    return () => listening.abort();
  }, []);
}
