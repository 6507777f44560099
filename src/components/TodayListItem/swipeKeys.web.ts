import type { KeyboardEvent } from 'react';

const DIRECTIONS: Record<string, 1 | -1> = { ArrowRight: 1, ArrowLeft: -1 };

/** Moves a row aside with the arrow keys, for whoever has no finger on it. */
export const swipeKeys = (move: (direction: 1 | -1) => void): object => ({
  onKeyDown: ({ key }: KeyboardEvent) => {
    const direction = DIRECTIONS[key];
    if (direction) move(direction);
  },
});
