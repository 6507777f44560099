import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { View } from 'react-native';

/** One push on a trackpad sends wheel events for a while; this much silence ends it. */
const PUSH_ENDS = 150;
const NOTICEABLE = 15;

/** Hears the arrow keys and sideways turns of the wheel. Reports 1 for the right and -1 for the left. */
export function useCarouselInput(carouselRef: RefObject<View | null>, onStep: (side: 1 | -1) => void): void {
  const step = useEffectEvent(onStep);

  useEffect(() => {
    const carousel = carouselRef.current as unknown as HTMLElement | null;
    if (!carousel) return;

    let pushed = 0;
    let silence: ReturnType<typeof setTimeout>;
    const onWheel = (event: WheelEvent) => {
      if (Math.abs(event.deltaX) <= Math.abs(event.deltaY)) return;
      event.preventDefault();
      clearTimeout(silence);
      silence = setTimeout(() => (pushed = 0), PUSH_ENDS);
      const before = Math.abs(pushed);
      pushed += event.deltaX;
      if (before < NOTICEABLE && Math.abs(pushed) >= NOTICEABLE) step(pushed > 0 ? 1 : -1);
    };
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.defaultPrevented || (event.target as Element).matches('input, textarea')) return;
      if (event.key !== 'ArrowRight' && event.key !== 'ArrowLeft') return;
      event.preventDefault();
      step(event.key === 'ArrowRight' ? 1 : -1);
    };

    carousel.addEventListener('wheel', onWheel, { passive: false });
    carousel.addEventListener('keydown', onKeyDown);
    return () => {
      clearTimeout(silence);
      carousel.removeEventListener('wheel', onWheel);
      carousel.removeEventListener('keydown', onKeyDown);
    };
  }, [carouselRef]);
}
