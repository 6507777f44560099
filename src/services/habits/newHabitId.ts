import { dayOf, type Habit, type HabitToSave } from '@orlenta/contract';
import { randomId } from '@orlenta/platform';

import { resolveService } from '../serviceLocator';

/** The ids of new habits that the server has not confirmed, by what was to be saved. */
const unconfirmed = new Map<string, string>();

function contentOf({ id, newId, createdDate, subhabits, startDate, ...content }: HabitToSave): string {
  const userId = resolveService('IdentityApiService').getCredentials()?.userId;
  return JSON.stringify([userId, dayOf(startDate), content]);
}

/**
 * The `newId` of a new habit. The server may have saved it although the response was lost, so whoever adds the same
 * habit again, also from another screen, gets the same id. `id` is the one of an earlier attempt with other content.
 */
export function newHabitId(habit: Habit, id?: string): string {
  const content = contentOf(habit);
  const newId = id ?? unconfirmed.get(content) ?? randomId();
  // The earlier attempt's content no longer stands for this habit, which it would replace.
  confirmHabits([newId]);
  unconfirmed.set(content, newId);
  return newId;
}

/** From now on, a new habit with the same content is another one. */
export function confirmHabits(ids: readonly string[]): void {
  for (const [content, id] of unconfirmed) if (ids.includes(id)) unconfirmed.delete(content);
}
