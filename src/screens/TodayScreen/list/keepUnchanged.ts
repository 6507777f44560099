import type { HabitGroup } from '#/services/habits/records';

/** Reuses the previous object of every unchanged habit, so that its row does not re-render. */
export function keepUnchanged(
  shown: readonly HabitGroup[] = [],
  groups: readonly HabitGroup[],
): HabitGroup[] {
  const items = new Map(shown.flatMap(({ data }) => data.map((item) => [item.id, item])));
  return groups.map((group) => ({
    ...group,
    data: group.data.map((item) => {
      const known = items.get(item.id);
      const isSame = known === item || JSON.stringify(known) === JSON.stringify(item);
      return known && isSame ? known : item;
    }),
  }));
}
