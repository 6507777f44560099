import type { KeyboardEvent } from 'react';

const DIRECTIONS: Record<string, 1 | -1> = { ArrowRight: 1, ArrowLeft: -1 };

/** Lets keyboard users open and close a row with the arrow keys. */
export const swipeKeys = (move: (direction: 1 | -1) => void): object => ({
  onKeyDown: ({ key }: KeyboardEvent) => {
    const direction = DIRECTIONS[key];
    if (direction) move(direction);
  },
});
