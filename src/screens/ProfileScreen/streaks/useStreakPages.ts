import type { HabitStreakItem, HabitStreakPage } from '@orlenta/contract';
import { useState } from 'react';

import { useQuery } from '#/hooks';
import { GetHabitStreaksListQuery } from '#/services/habits/queries/habitQueries';

const PAGE_SIZE = 20;

/** The streaks of all habits, loaded page by page. A failed page keeps the earlier ones and can be retried. */
export function useStreakPages() {
  const [pages, setPages] = useState<HabitStreakPage[]>([]);
  const [wantedPages, setWantedPages] = useState(1);
  const { isLoading, hasFailed, retry } = useQuery(new GetHabitStreaksListQuery(PAGE_SIZE, wantedPages), {
    onSuccess: (page) => setPages((loaded) => [...loaded.slice(0, wantedPages - 1), page]),
    onFailure: () => {},
  });

  // A tick on another device can move a habit from one page to the next between two requests.
  const habits = new Map<string, HabitStreakItem>();
  for (const habit of pages.flatMap((page) => page?.data ?? []))
    if (!habits.has(habit.id)) habits.set(habit.id, habit);

  return {
    habits: [...habits.values()],
    isLoading,
    hasFailed,
    retry,
    loadMore() {
      if (pages.at(-1)?.hasNext) setWantedPages(pages.length + 1);
    },
  };
}
