import type { HabitStreakItem, HabitStreakPage } from '@orlenta/contract';
import { useState } from 'react';

import { useQuery } from '#/hooks';
import type { QueryAnswer } from '#/services/cqrs/QueryAnswer';
import { GetHabitStreaksListQuery } from '#/services/habits/queries/habitQueries';
import { resolveService } from '#/services/serviceLocator';

const PAGE_SIZE = 20;
const CRASH_TAG = 'Error fetching habits -HabitStreaksListScreen-:';

async function loadPage(page: number): Promise<QueryAnswer<HabitStreakPage>> {
  try {
    return await resolveService('IQueryProcessor').processAsync(
      new GetHabitStreaksListQuery(PAGE_SIZE, page),
    );
  } catch (thrown) {
    const error = thrown instanceof Error ? thrown : new Error(String(thrown));
    const crashlytics = resolveService('ICrashlyticsService');
    crashlytics.log(CRASH_TAG, error.message);
    crashlytics.recordError(error, CRASH_TAG);
    return { isSuccessful: false };
  }
}

/** The streaks of all habits, loaded page by page. A failed page keeps the earlier ones and can be retried. */
export function useStreakPages() {
  const [pages, setPages] = useState<HabitStreakPage[]>([]);
  const [wantedPages, setWantedPages] = useState(1);
  const lastPage = { key: wantedPages, load: () => loadPage(wantedPages) };
  const query = useQuery(lastPage, {
    onSuccess: (page) => setPages((loaded) => [...loaded.slice(0, wantedPages - 1), page]),
    onFailure: () => {},
  });

  // A tick on another device can move a habit from one page to the next between two requests.
  const habits = new Map<string, HabitStreakItem>();
  for (const habit of pages.flatMap(({ data }) => data))
    if (!habits.has(habit.id)) habits.set(habit.id, habit);

  return {
    habits: [...habits.values()],
    query,
    loadMore() {
      if (pages.at(-1)?.hasNext) setWantedPages(pages.length + 1);
    },
  };
}
