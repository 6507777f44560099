import { dayOf, startOfDay } from '@orlenta/contract';
import Type from 'typebox';

import { change } from '../http/change';
import { daysIn, Window } from '../http/days';
import type { EndpointRoutes } from '../http/endpoints';
import { Id, IdInPath, Instant, maybe, orNull, text } from '../http/fields';
import { RequestError } from '../http/RequestError';
import { estimateHistory, estimateItems, estimateSummary } from './estimates';
import { HabitBody } from './HabitBody';
import { loadItem, loadItems } from './items';
import { loadReminders } from './reminders';
import { saveHabits } from './save';
import { loadHabit, loadHabits, toHabit } from './StoredHabit';
import { loadStreak, loadStreaks } from './streaks';
import { loadSummary } from './summary';
import { completeHabit, findRemovedHabits, skipHabit, toggleSubhabits } from './ticks';

const MAX_HABITS_PER_REQUEST = 100;
const MAX_SUMMARY_DAYS = 3660;

/** The habit routes. Static path segments take precedence over id parameters. */
export const habitRoutes: EndpointRoutes = async (app) => {
  const { db } = app;
  const schema = { params: Window };

  app.get(
    '/api/v1/habit/details/:start/:end',
    { schema, config: { estimateBytes: estimateItems } },
    ({ account, params }) => loadItems(db, account, daysIn(params, account.timeZone)),
  );

  app.get(
    '/api/v1/habit/summary/:start/:end',
    { schema, config: { estimateBytes: estimateSummary } },
    ({ account, params }) => loadSummary(db, account, daysIn(params, account.timeZone, MAX_SUMMARY_DAYS)),
  );

  app.get('/api/v1/habit/list', async ({ account }) => {
    const habits = await loadHabits(db, account);
    const removed = await findRemovedHabits(db, account.id);
    return habits.filter(({ id }) => !removed.has(id)).map(toHabit);
  });

  app.get('/api/v1/habit/reminders', ({ account }) => loadReminders(db, account));

  app.get('/api/v1/habit/:id', { schema: { params: IdInPath } }, async ({ account, params }) =>
    toHabit(await loadHabit(db, account, params.id)),
  );

  const onDay = Type.Object({ id: Id, date: Instant });
  app.get('/api/v1/habit/:id/:date', { schema: { params: onDay } }, ({ account, params: { id, date } }) => {
    const day = dayOf(date, account.timeZone);
    return loadItem(db, account, id, { day, date: startOfDay(day, account.timeZone).toISOString() });
  });

  const habits = Type.Array(HabitBody, { maxItems: MAX_HABITS_PER_REQUEST });
  app.post('/api/v1/habit', { schema: { body: habits } }, (request, reply) =>
    change(request, reply, (db) => saveHabits(db, request.account, request.body)),
  );

  app.delete('/api/v1/habit/:id', { schema: { params: IdInPath } }, (request, reply) =>
    change(request, reply, async (db) => {
      const { numDeletedRows } = await db
        .deleteFrom('habit')
        .where('id', '=', request.params.id)
        .where('accountId', '=', request.account.id)
        .executeTakeFirst();
      if (numDeletedRows === 0n) throw new RequestError('NOT_FOUND');
    }),
  );

  const completion = Type.Object({
    habitId: Id,
    completionDate: Instant,
    isCompleted: Type.Optional(Type.Boolean()),
  });
  app.post('/api/v1/habit/complete', { schema: { body: completion } }, (request, reply) =>
    change(request, reply, (db) => completeHabit(db, request.account, request.body)),
  );

  const skip = Type.Object({ habitId: Id, skipDate: Instant });
  app.post('/api/v1/habit/skip', { schema: { body: skip } }, (request, reply) =>
    change(request, reply, (db) =>
      skipHabit(db, request.account, request.body.habitId, request.body.skipDate),
    ),
  );

  const ticks = Type.Array(
    Type.Object({
      subhabitId: orNull(Id),
      completionDate: orNull(Instant),
      isCompleted: Type.Optional(Type.Boolean()),
    }),
    {
      maxItems: 100,
    },
  );
  app.post('/api/v1/habit/subhabit/complete', { schema: { body: ticks } }, (request, reply) =>
    change(request, reply, (db) => toggleSubhabits(db, request.account, request.body)),
  );

  const sticker = Type.Object({ habitId: Id, sticker: maybe(text(50)) });
  app.post('/api/v1/habit/sticker', { schema: { body: sticker } }, (request, reply) =>
    change(request, reply, async (db) => {
      const { id } = await loadHabit(db, request.account, request.body.habitId);
      await db
        .updateTable('habit')
        .set({ sticker: request.body.sticker ?? null })
        .where('id', '=', id)
        .execute();
    }),
  );

  const page = Type.Object({
    take: Type.String({ pattern: '^[1-9][0-9]{0,2}$' }),
    page: Type.String({ pattern: '^[1-9][0-9]{0,5}$' }),
  });
  const config = { estimateBytes: estimateHistory };
  app.get(
    '/api/v1/user/habitStreak/:take/:page',
    { config, schema: { params: page } },
    ({ account, params }) =>
      loadStreaks(db, account, { take: Number(params.take), page: Number(params.page) }),
  );

  app.get('/api/v1/user/habitStreak/:id', { config, schema: { params: IdInPath } }, ({ account, params }) =>
    loadStreak(db, account, params.id),
  );
};
