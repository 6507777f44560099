import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';
import { dayOf, type Journal, type LogEntry } from '@orlenta/contract';
import Type from 'typebox';

import type { Database } from '../database/openDatabase';
import { loadItems } from '../habits/items';
import { change } from '../http/change';
import { type DateOfDay, daysIn, momentOn, Window } from '../http/days';
import { filledText, Instant, text } from '../http/fields';
import type { Account } from '../identity/sessions';

const LONGEST_NOTE = 2000;

const reflectionsOf = (db: Database, account: Account, days: DateOfDay[]) =>
  db
    .selectFrom('reflection')
    .select(['day', 'at', 'logs'])
    .where('accountId', '=', account.id)
    .where('day', '>=', days[0]?.day ?? 0)
    .where('day', '<=', days.at(-1)?.day ?? 0)
    .orderBy('day');

async function loadLogs(db: Database, account: Account, days: DateOfDay[]): Promise<LogEntry[]> {
  const reflections = await reflectionsOf(db, account, days).execute();
  return reflections.flatMap(({ day, at, logs }) =>
    logs.map(({ type, data }) => ({
      type,
      date: momentOn(day, at, account.timeZone),
      data: data.map((value) => ({ data: value, dataType: null })),
    })),
  );
}

/** The journal: what was planned and done, and what people wrote about their days. */
export const journalRoutes: FastifyPluginAsyncTypebox = async (app) => {
  app.get(
    '/api/v1/journal/:start/:end',
    { schema: { params: Window } },
    async ({ account, params }): Promise<Journal> => {
      const days = daysIn(params, account.timeZone);
      return { habits: await loadItems(app.db, account, days), logs: await loadLogs(app.db, account, days) };
    },
  );

  const entry = Type.Object({
    type: filledText(50),
    data: Type.Array(text(LONGEST_NOTE), { maxItems: 50 }),
  });
  const reflection = Type.Object({
    logData: Type.Array(entry, { maxItems: 20 }),
    date: Instant,
    startDate: Instant,
    endDate: Instant,
  });
  app.post('/api/v1/log', { schema: { body: reflection } }, (request, reply) =>
    change(request, reply, async (db) => {
      const { id: accountId, timeZone } = request.account;
      const { date, logData } = request.body;
      const logs = logData.map(({ type, data }) => ({ type, data }));
      const row = { accountId, day: dayOf(date, timeZone), at: new Date(date), logs: JSON.stringify(logs) };
      await db
        .insertInto('reflection')
        .values(row)
        .onConflict((conflict) => conflict.columns(['accountId', 'day']).doUpdateSet(row))
        .execute();
    }),
  );

  const deletion = Type.Object({
    startDate: Instant,
    endDate: Instant,
    types: Type.Array(filledText(50), { maxItems: 20 }),
  });
  app.delete('/api/v1/log', { schema: { body: deletion } }, (request, reply) =>
    change(request, reply, async (db) => {
      const { startDate, endDate, types } = request.body;
      const days = daysIn({ start: startDate, end: endDate }, request.account.timeZone);
      for (const { day, logs } of await reflectionsOf(db, request.account, days).forUpdate().execute()) {
        const left = logs.filter(({ type }) => !types.includes(type));
        await db
          .updateTable('reflection')
          .set({ logs: JSON.stringify(left) })
          .where('accountId', '=', request.account.id)
          .where('day', '=', day)
          .execute();
      }
    }),
  );
};
