import { dayOf, FIRST_HABIT, type HabitItem, type HabitToSave, startOfDay } from '@orlenta/contract';
import type { Command } from '@orlenta/lumetra';
import { randomId } from '@orlenta/platform';

import { Events } from '#/constants/events';

import { InsertOrUpdateHabitCommand, UpdateHabitCompletionStatusCommand } from '../cqrs/CommandsIndex';
import { GetHabitDetailsQuery } from '../habits/queries/habitQueries';
import { logAttributionEvent, logEvent } from '../events/logEvent';
import { daySpan } from '../habits/records/daySpan';
import { resolveService } from '../serviceLocator';
import { type PendingFirstHabit, signedInUserId } from './pendingFirstHabit';

const breathingHabit = (title: string): HabitToSave => ({
  ...FIRST_HABIT,
  id: null,
  newId: randomId(),
  title,
  startDate: startOfDay(dayOf(new Date())).toISOString(),
});

/**
 * Stores the two requests before either is sent, so that a later start can repeat them unchanged. Another browser tab
 * may have planned them since the onboarding was opened here, or may still be sending them; both tabs then send the same
 * requests, and one habit is created.
 */
export function planFirstHabit(openedAt: Date): PendingFirstHabit {
  const storage = resolveService('IDeviceStorage');
  const planned = storage.getItem('OnboardingFirstHabitEntry');
  if (planned && planned.userId === signedInUserId()) {
    const isUnfinished = !planned.isDone && dayOf(planned.time) === dayOf(new Date());
    if (isUnfinished || new Date(planned.time) >= openedAt) return planned;
  }

  const pending: PendingFirstHabit = {
    userId: signedInUserId(),
    draft: breathingHabit(
      resolveService('ILocalizationService').localize('onboardingScreen_habitCard_breath_text'),
    ),
    time: new Date().toISOString(),
    creationKey: randomId(),
    completionKey: randomId(),
  };
  storage.setItem('OnboardingFirstHabitEntry', pending);
  return pending;
}

function finish(pending: PendingFirstHabit): void {
  resolveService('IDeviceStorage').setItem('OnboardingFirstHabitEntry', { ...pending, isDone: true });
  logEvent(Events.ONBOARDING_COMPLETE);
  logAttributionEvent(Events.ONBOARDING_COMPLETE);
}

/** Creates the habit, unless that has happened already, and ticks it. `send` resolves to whether a command succeeded. */
export async function saveFirstHabit(
  pending: PendingFirstHabit,
  send: (command: Command) => Promise<boolean>,
): Promise<boolean> {
  if (pending.isDone) return true;
  const storage = resolveService('IDeviceStorage');
  const { draft, time, creationKey, completionKey } = pending;

  if (!pending.saved) {
    const creation = new InsertOrUpdateHabitCommand([draft], creationKey);
    if (!(await send(creation))) return false;
    pending.saved = creation.response?.[0];
    storage.setItem('OnboardingFirstHabitEntry', pending);
  }

  const id = pending.saved?.id ?? draft.newId;
  if (!id) return false;
  const habitData: HabitItem = {
    ...draft,
    id,
    createdDate: time,
    date: time,
    isCompleted: true,
    sticker: null,
    completionDate: null,
  };
  const tick = { habitData, completionDate: time, isCompleted: true };
  const completion = new UpdateHabitCompletionStatusCommand(tick, completionKey);
  completion.isInBackground = true;
  if (!(await send(completion))) return false;
  finish(pending);
  return true;
}

/**
 * Does what an earlier run of the app left undone. It asks the server first: idempotency keys expire after a day, and
 * the user may have ticked or deleted the habit meanwhile. Resolves to whether nothing is left to do.
 */
export async function resumeFirstHabit(pending: PendingFirstHabit): Promise<boolean> {
  const query = new GetHabitDetailsQuery(...daySpan(dayOf(pending.time)));
  const { isSuccessful, data } = await resolveService('IQueryProcessor').processAsync(query);
  if (!isSuccessful) return false;

  const { saved, draft } = pending;
  const item = data?.find(({ id, title }) => (saved ? id === saved.id : title === draft.title));
  if (item?.isCompleted || (saved && !item)) {
    finish(pending);
    return true;
  }
  return saveFirstHabit({ ...pending, saved: item }, async (command) => {
    await resolveService('ICommandBus').sendAsync(command);
    return command.result === true;
  });
}
