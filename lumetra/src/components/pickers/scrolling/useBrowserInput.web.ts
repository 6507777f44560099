import { elementOf } from '@orlenta/platform';
import { type RefObject, useEffect } from 'react';
import type { View } from 'react-native';

import type { SnapScroller } from './SnapScroller';

const ENDS = { End: Infinity, Home: -Infinity };
const WHEEL_KEYS: Record<string, number> = { ArrowDown: 1, ArrowUp: -1, PageDown: 5, PageUp: -5, ...ENDS };
const RULER_KEYS: Record<string, number> = {
  ArrowRight: 1,
  ArrowUp: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
  PageUp: 10,
  PageDown: -10,
  ...ENDS,
};
/** A notched mouse wheel scrolls at least this far at once and would skip entries; a trackpad scrolls less. */
const NOTCH_PX = 60;
const CLICK_TOLERANCE_PX = 4;

/** Adds keyboard and mouse input, reports touches to the scroller, and keeps these events from an enclosing sheet. */
export function useBrowserInput(
  controlRef: RefObject<View | null>,
  scroller: SnapScroller,
  horizontal: boolean,
  stride: number,
): void {
  useEffect(() => {
    const control = elementOf(controlRef.current);
    if (!control) return;
    const listening = new AbortController();
    const on = <Type extends keyof HTMLElementEventMap>(
      type: Type,
      listener: (event: HTMLElementEventMap[Type]) => void,
      passive = false,
    ) => control.addEventListener(type, listener, { passive, signal: listening.signal });
    const positionOf = (event: MouseEvent) => (horizontal ? event.clientX : event.clientY);

    on('keydown', (event) => {
      const steps = (horizontal ? RULER_KEYS : WHEEL_KEYS)[event.key];
      if (!steps) return;
      event.preventDefault();
      scroller.step(steps);
    });

    on('wheel', (event) => {
      event.stopPropagation();
      if (Math.abs(event.deltaX) > Math.abs(event.deltaY)) {
        if (horizontal) scroller.beginUserScroll();
        return;
      }
      event.preventDefault();
      if (Math.abs(event.deltaY) >= NOTCH_PX) scroller.step(Math.sign(event.deltaY));
      else scroller.dragBy(event.deltaY);
    });

    let mousePosition: number | undefined;
    let hasDragged = false;
    on('pointerdown', (event) => {
      event.stopPropagation();
      hasDragged = false;
      if (event.pointerType !== 'mouse' || event.button !== 0) return;
      mousePosition = positionOf(event);
      control.setPointerCapture(event.pointerId);
      scroller.hold();
    });
    on('pointermove', (event) => {
      if (mousePosition === undefined) return;
      const distance = mousePosition - positionOf(event);
      if (!hasDragged && Math.abs(distance) < CLICK_TOLERANCE_PX) return;
      hasDragged = true;
      mousePosition = positionOf(event);
      scroller.dragBy(distance);
    });
    on('lostpointercapture', () => {
      if (mousePosition === undefined) return;
      mousePosition = undefined;
      scroller.release();
    });
    on('focusin', (event) => {
      if (event.target !== control) control.focus({ preventScroll: true });
    });
    // A click scrolls the entry to the middle.
    on('click', (event) => {
      const { left, top, width, height } = control.getBoundingClientRect();
      const middle = horizontal ? left + width / 2 : top + height / 2;
      const isPointer = event.detail > 0;
      if (isPointer && !hasDragged) scroller.step(Math.round((positionOf(event) - middle) / stride));
    });

    let touchStart: Touch | undefined;
    const onTouchStart = (event: TouchEvent) => {
      event.stopPropagation();
      touchStart = event.changedTouches[0];
      scroller.hold();
    };
    const onTouchMove = (event: TouchEvent) => {
      event.stopPropagation();
      const touch = event.changedTouches[0];
      if (!touch || !touchStart) return;
      const x = Math.abs(touch.clientX - touchStart.clientX);
      const y = Math.abs(touch.clientY - touchStart.clientY);
      // A drag across the ruler's axis scrolls the page and selects nothing.
      if (!horizontal || x > y) scroller.beginUserScroll();
    };
    on('touchstart', onTouchStart, true);
    on('touchmove', onTouchMove, true);
    on('touchend', () => scroller.release(), true);
    on('touchcancel', () => scroller.release(), true);
    return () => listening.abort();
  }, [controlRef, scroller, horizontal, stride]);
}
