import { isRightToLeft } from '@orlenta/platform';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';

import type { StoryKeyActions } from './useStoryKeys';

const [PREVIOUS_KEY, NEXT_KEY] = isRightToLeft ? ['ArrowRight', 'ArrowLeft'] : ['ArrowLeft', 'ArrowRight'];

/** Moves the focus from a button of the story before, which has become inert, to the same button of this one. */
function followStory(): void {
  const left = document.activeElement;
  const player = left?.closest('[role="dialog"]');
  if (!left?.closest('[inert]') || !player) return;
  const buttons = Array.from(player.querySelectorAll<HTMLElement>('button:not([inert] *)'));
  buttons.find(({ ariaLabel }) => ariaLabel === left.ariaLabel)?.focus({ preventScroll: true });
}

/** The arrow keys turn pages, and the story pauses while the space bar is held. */
export function useStoryKeys(isEnabled: boolean, actions: StoryKeyActions): void {
  const onKey = useEffectEvent(({ type, key, repeat, altKey, metaKey, target }: KeyboardEvent) => {
    if (repeat || altKey || metaKey) return;
    // On a focused button the space bar is a press.
    const isPauseKey = key === ' ' && !(target instanceof HTMLButtonElement);
    if (isPauseKey) actions[type === 'keydown' ? 'pause' : 'release']();
    else if (type === 'keydown' && key === PREVIOUS_KEY) actions.showPrevious();
    else if (type === 'keydown' && key === NEXT_KEY) actions.showNext();
  });

  useLayoutEffect(() => {
    if (isEnabled) followStory();
  }, [isEnabled]);

  useEffect(() => {
    if (!isEnabled) return;
    const listening = new AbortController();
    for (const type of ['keydown', 'keyup'] as const)
      document.addEventListener(type, (event) => onKey(event), { capture: true, signal: listening.signal });
    return () => listening.abort();
  }, [isEnabled]);
}
