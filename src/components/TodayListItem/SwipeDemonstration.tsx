import { useEffect, useEffectEvent, useRef } from 'react';

import { useTopic } from '#/hooks';
import { SwipeFirstHabitPubSubData } from '#/messages';

import type { SwipeRowHandle } from './SwipeRow';

/** Opens and closes the first habit's row for the tour. A row that stops being the first closes again. */
export function SwipeDemonstration({ open, close }: Pick<SwipeRowHandle, 'open' | 'close'>) {
  const isOpen = useRef(false);
  useTopic(SwipeFirstHabitPubSubData, (action) => {
    isOpen.current = action === 'open';
    return isOpen.current ? open() : close();
  });
  const onUnmount = useEffectEvent(() => isOpen.current && close());
  useEffect(() => () => void onUnmount(), []);
  return null;
}
