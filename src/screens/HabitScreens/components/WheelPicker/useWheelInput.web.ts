import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';

const STEPS: Record<string, number> = {
  ArrowDown: 1,
  ArrowUp: -1,
  PageDown: 5,
  PageUp: -5,
  End: Infinity,
  Home: -Infinity,
};
/** A notched mouse wheel turns by at least this much at once, and would skip rows; a trackpad glides. */
const NOTCH = 60;

/** Turns the wheel by keys and mouse, and keeps what happens on it from the sheet around. */
export function useWheelInput(
  areaRef: RefObject<View | null>,
  rowHeight: number,
  turn: (rows: number, animated?: boolean) => void,
): void {
  const onTurn = useEffectEvent(turn);

  useEffect(() => {
    const area = areaRef.current as unknown as HTMLElement | null;
    if (!area) return;
    const listening = new AbortController();
    const on = <Type extends keyof HTMLElementEventMap>(
      type: Type,
      listener: (event: HTMLElementEventMap[Type]) => void,
    ) => area.addEventListener(type, listener, { passive: false, signal: listening.signal });

    on('keydown', (event) => {
      const step = STEPS[event.key];
      if (!step) return;
      event.preventDefault();
      onTurn(step);
    });

    on('wheel', (event) => {
      event.stopPropagation();
      if (Math.abs(event.deltaY) < NOTCH) return;
      event.preventDefault();
      onTurn(Math.sign(event.deltaY));
    });

    // A pressed row comes to the middle; a mouse that moves takes the rows along.
    let startY: number | undefined;
    let turnedRows = 0;
    on('pointerdown', (event) => {
      event.stopPropagation();
      if (event.pointerType !== 'mouse') return;
      startY = event.clientY;
      turnedRows = 0;
      area.setPointerCapture(event.pointerId);
    });
    on('pointermove', (event) => {
      if (startY === undefined) return;
      const rows = Math.round((startY - event.clientY) / rowHeight);
      if (rows !== turnedRows) onTurn(rows - turnedRows, false);
      turnedRows = rows;
    });
    on('pointerup', () => (startY = undefined));
    on('pointercancel', () => (startY = undefined));
    on('click', (event) => {
      const { top, height } = area.getBoundingClientRect();
      const rows = Math.round((event.clientY - top - height / 2) / rowHeight);
      if (turnedRows === 0 && rows !== 0) onTurn(rows);
      turnedRows = 0;
    });

    on('touchstart', (event) => event.stopPropagation());
    on('touchmove', (event) => event.stopPropagation());
    return () => listening.abort();
  }, [areaRef, rowHeight]);
}
