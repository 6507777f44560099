import { dayOf, type UserDetail, type UserSummary } from '@orlenta/contract';
import Type from 'typebox';

import { countStreaks } from '../habits/countStreaks';
import { findRemovedHabits } from '../habits/ticks';
import { change } from '../http/change';
import type { EndpointRoutes } from '../http/endpoints';
import { maybe, text } from '../http/fields';
import type { Account } from '../identity/sessions';

const MAX_NICKNAME_LENGTH = 100;
const MAX_PROFILE_BYTES = 64 * 1024;

/** Computed on every request; the app sends them back with the onboarding answers. */
const COMPUTED_FIELDS = [
  'onboardingCompleted',
  'committedDayCount',
  'committedHabitCount',
  'currentStreak',
  'bestStreak',
];

/** The routes for a user's profile and statistics. */
export const profileRoutes: EndpointRoutes = async (app) => {
  const { db } = app;

  /** Empty until the onboarding questions are answered. */
  const loadSummary = async (account: Account): Promise<UserSummary | undefined> => {
    const profile = await db
      .selectFrom('profile')
      .select('answers')
      .where('accountId', '=', account.id)
      .executeTakeFirst();
    return profile && { ...profile.answers, onboardingCompleted: true };
  };

  app.get('/api/v1/user/summary', async ({ account }, reply) => {
    const summary = await loadSummary(account);
    if (!summary) reply.code(204);
    return summary;
  });

  app.get('/api/v1/user/detail', async ({ account }, reply): Promise<UserDetail | undefined> => {
    const summary = await loadSummary(account);
    if (!summary) {
      reply.code(204);
      return undefined;
    }
    const habits = await db
      .selectFrom('habit')
      .select((select) => select.fn.countAll<string>().as('count'))
      .where('accountId', '=', account.id)
      .executeTakeFirstOrThrow();
    const removedHabits = await findRemovedHabits(db, account.id);
    const opened = await db
      .selectFrom('openDay')
      .select('day')
      .where('accountId', '=', account.id)
      .orderBy('day')
      .execute();
    const { current, best } = countStreaks({
      doneDays: opened.map(({ day }) => day),
      breaks: () => true,
      today: dayOf(new Date(), account.timeZone),
    });
    return {
      ...summary,
      committedDayCount: opened.length,
      committedHabitCount: Number(habits.count) - removedHabits.size,
      currentStreak: current,
      bestStreak: best,
    };
  });

  const answers = Type.Object({ nickname: maybe(text(MAX_NICKNAME_LENGTH)) }, { maxProperties: 200 });
  app.post(
    '/api/v1/user/onboard',
    { bodyLimit: MAX_PROFILE_BYTES, schema: { body: answers } },
    (request, reply) =>
      change(request, reply, async (db) => {
        const own = Object.entries(request.body).filter(([name]) => !COMPUTED_FIELDS.includes(name));
        const row = { accountId: request.account.id, answers: JSON.stringify(Object.fromEntries(own)) };
        await db
          .insertInto('profile')
          .values(row)
          .onConflict((conflict) => conflict.column('accountId').doUpdateSet(row))
          .execute();
      }),
  );

  const reset = {
    schema: {
      querystring: Type.Object({ dataType: Type.Union([Type.Literal('habit'), Type.Literal('all')]) }),
    },
    config: { worksOnFullDisk: true },
  };
  app.post('/api/v1/user/reset', reset, (request, reply) =>
    change(request, reply, async (db) => {
      const { server, account, query } = request;
      for (const area of server.areas)
        await area.onReset?.({ app: server, db, accountId: account.id }, query.dataType);
    }),
  );
};
