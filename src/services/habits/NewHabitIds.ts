import { dayOf, type Habit, type HabitToSave } from '@orlenta/contract';
import { randomId } from '@orlenta/platform';

import { resolveService } from '../serviceLocator';

/** The ids of new habits, by what was last to be saved under them. */
const ids = new Map<string, string>();
const confirmed = new Set<string>();

function contentOf({ id, newId, createdDate, subhabits, startDate, ...content }: HabitToSave): string {
  const userId = resolveService('IdentityApiService').getCredentials()?.userId;
  return JSON.stringify([userId, dayOf(startDate), content]);
}

/** From now on, a new habit with the same content is another one, unless its form was open already. */
export const confirmHabits = (habitIds: readonly string[]): void =>
  habitIds.forEach((id) => confirmed.add(id));

/**
 * Chooses the `newId` of the habits that one form adds. Create it when the form opens.
 *
 * The server may have saved a habit although the response was lost, or comes only after the user has left the form. So
 * whoever then adds the same habit in another form gets the same id.
 */
export class NewHabitIds {
  private readonly confirmedBefore: ReadonlySet<string> = new Set(confirmed);

  /** `lastId` is the one of an earlier attempt in this form, whose content may have been another. */
  idFor(habit: Habit, lastId?: string): string {
    const content = contentOf(habit);
    const newId = this.reusableId(content, lastId) ?? randomId();
    // The earlier attempt's content no longer stands for this habit, which it would replace.
    for (const [other, id] of ids) if (id === newId) ids.delete(other);
    ids.set(content, newId);
    return newId;
  }

  private reusableId(content: string, lastId?: string): string | undefined {
    // A habit that another form has saved keeps its content.
    if (lastId && !confirmed.has(lastId)) return lastId;
    const id = ids.get(content);
    return id && !this.confirmedBefore.has(id) ? id : undefined;
  }
}
