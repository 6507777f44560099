import type { HabitItem } from '@orlenta/contract';
import { SCREEN_HEIGHT } from '@orlenta/lumetra';
import { useDeferredValue, useState } from 'react';

import { TODAY_LIST_ITEM_LAYOUT_HEIGHT } from '#/components/TodayListItem';
import type { HabitGroup } from '#/services/habits/records';

const ROWS_AT_FIRST = 8;
const ROWS_ON_SCREEN = Math.ceil(SCREEN_HEIGHT / TODAY_LIST_ITEM_LAYOUT_HEIGHT);
const SCREENS_BEFORE = 4;
const SCREENS_AFTER = 3;

type HabitIds = ReadonlySet<HabitItem['id']>;

function habitsNear(groups: readonly HabitGroup[], screen: number | undefined): HabitIds {
  const ids = groups.flatMap(({ data }) => data.map(({ id }) => id));
  if (screen === undefined) return new Set(ids.slice(0, ROWS_AT_FIRST));
  const first = Math.max(0, (screen - SCREENS_BEFORE) * ROWS_ON_SCREEN);
  return new Set(ids.slice(first, (screen + 1 + SCREENS_AFTER) * ROWS_ON_SCREEN));
}

/**
 * The habits whose rows are worth drawing: at first one screen, then, when the device has time, some screens
 * around the one that is seen.
 */
export function useHabitsInSight(groups: readonly HabitGroup[], scrolledScreens: number): HabitIds {
  const screen = useDeferredValue<number | undefined>(scrolledScreens, undefined);
  const [sight, setSight] = useState(() => ({ groups, screen, ids: habitsNear(groups, screen) }));

  if (sight.screen !== screen) {
    setSight({ groups, screen, ids: habitsNear(groups, screen) });
  } else if (sight.groups !== groups) {
    // A row that moves far away is drawn until the next scrolling, so that it can be seen going.
    setSight({ groups, screen, ids: new Set([...sight.ids, ...habitsNear(groups, screen)]) });
  }
  return sight.ids;
}
