import { elementOf } from '@orlenta/platform';
import { useEffect, type RefObject } from 'react';
import type { View } from 'react-native';

/** A mouse that has moved further than this has dragged, not pressed. */
const CLICK_TOLERANCE_PX = 10;

/** Lets a mouse drag the surface without triggering a click or the browser's image dragging. */
export function useDragSurface(surfaceRef: RefObject<View | null>): void {
  useEffect(() => {
    const surface = elementOf(surfaceRef.current);
    if (!surface) return;

    let start = { x: 0, y: 0 };
    const onPointerDown = ({ clientX, clientY }: PointerEvent) => {
      start = { x: clientX, y: clientY };
    };
    const onClick = (event: MouseEvent) => {
      // Keyboard and scripted clicks have no pointer position.
      const isPointer = event.detail > 0;
      if (isPointer && Math.hypot(event.clientX - start.x, event.clientY - start.y) > CLICK_TOLERANCE_PX) {
        event.preventDefault();
        event.stopPropagation();
      }
    };
    const onDragStart = (event: DragEvent) => event.preventDefault();

    surface.addEventListener('pointerdown', onPointerDown, true);
    surface.addEventListener('click', onClick, true);
    surface.addEventListener('dragstart', onDragStart);
    return () => {
      surface.removeEventListener('pointerdown', onPointerDown, true);
      surface.removeEventListener('click', onClick, true);
      surface.removeEventListener('dragstart', onDragStart);
    };
  }, [surfaceRef]);
}
