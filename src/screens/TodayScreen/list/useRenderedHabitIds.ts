import type { HabitItem } from '@orlenta/contract';
import { SCREEN_HEIGHT } from '@orlenta/lumetra';
import { useDeferredValue, useState } from 'react';

import { TODAY_LIST_ITEM_LAYOUT_HEIGHT } from '#/components/TodayListItem';
import type { HabitGroup } from '#/services/habits/records';

const INITIAL_ROW_COUNT = 8;
const ROWS_ON_SCREEN = Math.ceil(SCREEN_HEIGHT / TODAY_LIST_ITEM_LAYOUT_HEIGHT);
const SCREENS_BEFORE = 4;
const SCREENS_AFTER = 3;

type HabitIds = ReadonlySet<HabitItem['id']>;

function habitsNear(groups: readonly HabitGroup[], screen: number | undefined): HabitIds {
  const ids = groups.flatMap(({ data }) => data.map(({ id }) => id));
  if (screen === undefined) return new Set(ids.slice(0, INITIAL_ROW_COUNT));
  const first = Math.max(0, (screen - SCREENS_BEFORE) * ROWS_ON_SCREEN);
  return new Set(ids.slice(first, (screen + 1 + SCREENS_AFTER) * ROWS_ON_SCREEN));
}

/**
 * The ids of the habits to render: one screen at first, then, in a deferred render, several screens
 * around the viewport.
 */
export function useRenderedHabitIds(groups: readonly HabitGroup[], scrolledScreens: number): HabitIds {
  const screen = useDeferredValue<number | undefined>(scrolledScreens, undefined);
  const [rendered, setRendered] = useState(() => ({ groups, screen, ids: habitsNear(groups, screen) }));

  if (rendered.screen !== screen) {
    setRendered({ groups, screen, ids: habitsNear(groups, screen) });
  } else if (rendered.groups !== groups) {
    // A row that moves out of range stays mounted until the next scroll, so that its move is animated.
    setRendered({ groups, screen, ids: new Set([...rendered.ids, ...habitsNear(groups, screen)]) });
  }
  return rendered.ids;
}
