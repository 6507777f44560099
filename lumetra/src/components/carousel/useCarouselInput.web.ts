import { elementOf } from '@orlenta/platform';
import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { View } from 'react-native';

import type { CarouselInput } from './useCarouselInput';

/** One trackpad swipe sends a burst of wheel events. It has ended after this long without an event. */
const WHEEL_IDLE_MS = 150;
const MIN_WHEEL_DELTA_PX = 15;

/** Handles the arrow keys, horizontal wheel events, and focus moving into a neighbouring item. */
export function useCarouselInput(carouselRef: RefObject<View | null>, input: CarouselInput): void {
  const step = useEffectEvent(input.onStep);
  const focusPage = useEffectEvent(input.onFocus);

  useEffect(() => {
    const carousel = elementOf(carouselRef.current);
    if (!carousel) return;

    let wheelDelta = 0;
    let idleTimer: ReturnType<typeof setTimeout>;
    const onWheel = (event: WheelEvent) => {
      if (Math.abs(event.deltaX) <= Math.abs(event.deltaY)) return;
      event.preventDefault();
      clearTimeout(idleTimer);
      idleTimer = setTimeout(() => (wheelDelta = 0), WHEEL_IDLE_MS);
      const before = Math.abs(wheelDelta);
      wheelDelta += event.deltaX;
      if (before < MIN_WHEEL_DELTA_PX && Math.abs(wheelDelta) >= MIN_WHEEL_DELTA_PX)
        step(wheelDelta > 0 ? 1 : -1);
    };
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.defaultPrevented || (event.target as Element).matches('input, textarea')) return;
      if (event.key !== 'ArrowRight' && event.key !== 'ArrowLeft') return;
      event.preventDefault();
      step(event.key === 'ArrowRight' ? 1 : -1);
    };

    const onFocusIn = ({ target }: FocusEvent) => {
      const control = target as Element;
      // Do not scroll on a mouse press; the control would move away before the click.
      if (!control.matches(':focus-visible')) return;
      const pages = Array.from(carousel.firstElementChild!.children);
      const page = pages.findIndex((candidate) => candidate.contains(control));
      if (page >= 0) focusPage(page);
    };

    carousel.addEventListener('focusin', onFocusIn);
    carousel.addEventListener('wheel', onWheel, { passive: false });
    carousel.addEventListener('keydown', onKeyDown);
    return () => {
      clearTimeout(idleTimer);
      carousel.removeEventListener('focusin', onFocusIn);
      carousel.removeEventListener('wheel', onWheel);
      carousel.removeEventListener('keydown', onKeyDown);
    };
  }, [carouselRef]);
}
