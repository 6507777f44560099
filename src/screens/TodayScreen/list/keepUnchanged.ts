import type { HabitGroup } from '#/services/habits/records';

/** The new groups, with the shown record of every habit that is still the same: its row need not be drawn again. */
export function keepUnchanged(
  shown: readonly HabitGroup[] = [],
  groups: readonly HabitGroup[],
): HabitGroup[] {
  const items = new Map(shown.flatMap(({ data }) => data.map((item) => [item.id, item])));
  return groups.map((group) => ({
    ...group,
    data: group.data.map((item) => {
      const known = items.get(item.id);
      return known && JSON.stringify(known) === JSON.stringify(item) ? known : item;
    }),
  }));
}
