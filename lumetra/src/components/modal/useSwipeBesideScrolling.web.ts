import { elementOf } from '@orlenta/platform';
import { useEffect, type RefObject } from 'react';
import type { View } from 'react-native';

import type { SwipeDirection } from './useModalSwipe';

const TEXT_FIELDS = 'input, textarea, [contenteditable="true"]';

function directionOf(x: number, y: number): SwipeDirection {
  if (Math.abs(x) > Math.abs(y)) return x > 0 ? 'right' : 'left';
  return y > 0 ? 'down' : 'up';
}

/** Whether a drag in this direction would still scroll an element between the touch target and the content. */
function canScroll(touched: Element, content: Element, direction: SwipeDirection): boolean {
  const isVertical = direction === 'down' || direction === 'up';
  for (
    let element: Element | null = touched;
    element && element !== content;
    element = element.parentElement
  ) {
    const style = getComputedStyle(element);
    if (!/auto|scroll/.test(isVertical ? style.overflowY : style.overflowX)) continue;
    const rest = isVertical
      ? element.scrollHeight - element.clientHeight
      : element.scrollWidth - element.clientWidth;
    const passed = Math.abs(isVertical ? element.scrollTop : element.scrollLeft);
    if (direction === 'down' || direction === 'right' ? passed > 0 : passed < rest - 1) return true;
  }
  return false;
}

/**
 * A browser claims a touch for scrolling before the gesture can begin, even when nothing is left to scroll. This keeps
 * such a touch for the gesture, and leaves text selection working.
 */
export function useSwipeBesideScrolling(
  contentRef: RefObject<View | null>,
  directions: readonly SwipeDirection[],
): void {
  const allowed = directions.join();

  useEffect(() => {
    const content = elementOf(contentRef.current);
    if (!content || !allowed) return;

    let start: { x: number; y: number } | undefined;
    let isSwipe: boolean | undefined;

    const onTouchStart = ({ touches }: TouchEvent) => {
      const touch = touches[0];
      start = touches.length === 1 && touch ? { x: touch.clientX, y: touch.clientY } : undefined;
      isSwipe = undefined;
    };
    const onTouchMove = (event: TouchEvent) => {
      const touch = event.touches[0];
      if (!start || !touch) return;
      if (isSwipe === undefined) {
        const direction = directionOf(touch.clientX - start.x, touch.clientY - start.y);
        isSwipe =
          allowed.split(',').includes(direction) && !canScroll(event.target as Element, content, direction);
      }
      if (isSwipe && event.cancelable) event.preventDefault();
    };
    const onPointerDown = (event: PointerEvent) => {
      const isTextSelection = event.pointerType === 'mouse' && (event.target as Element).closest(TEXT_FIELDS);
      if (isTextSelection) event.stopPropagation();
    };

    content.addEventListener('touchstart', onTouchStart, { passive: true });
    content.addEventListener('touchmove', onTouchMove, { passive: false });
    content.addEventListener('pointerdown', onPointerDown);
    return () => {
      content.removeEventListener('touchstart', onTouchStart);
      content.removeEventListener('touchmove', onTouchMove);
      content.removeEventListener('pointerdown', onPointerDown);
    };
  }, [contentRef, allowed]);
}
