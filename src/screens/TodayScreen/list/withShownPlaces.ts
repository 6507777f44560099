import type { HabitItem } from '@orlenta/contract';

import type { HabitGroup } from '#/services/habits/records';

/** Leaves every row where it is shown. New ones follow at the end of their group. */
export function withShownPlaces(
  groups: readonly HabitGroup[],
  shown: readonly HabitGroup[] = [],
): HabitGroup[] {
  const places = new Map(shown.flatMap(({ data }) => data.map(({ id }, place) => [id, place] as const)));
  const placeOf = ({ id }: HabitItem) => places.get(id) ?? places.size;
  return groups.map((group) => ({
    ...group,
    data: [...group.data].sort((item, other) => placeOf(item) - placeOf(other)),
  }));
}
