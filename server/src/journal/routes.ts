import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';
import { dayOf, type Journal, type JournalItem, type LogEntry } from '@orlenta/contract';
import { sql } from 'kysely';
import Type from 'typebox';

import type { Database } from '../database/openDatabase';
import { loadItems } from '../habits/items';
import { change } from '../http/change';
import { type DateOfDay, daysIn, momentOn, Window } from '../http/days';
import { filledText, Instant, text } from '../http/fields';
import { RequestError } from '../http/RequestError';
import type { Account } from '../identity/sessions';
import { assertReflectionsFit } from './quota';

const MAX_NOTE_LENGTH = 2000;
/** These two bound the size of a year's journal. */
const MAX_REFLECTION_BYTES = 16 * 1024;
const MAX_VALUES = 200;

function toJournalItem(item: JournalItem): JournalItem {
  const { id, title, symbol, primaryColor, goalAmount, goalUnit, date, isCompleted, completionDate } = item;
  return { id, title, symbol, primaryColor, goalAmount, goalUnit, date, isCompleted, completionDate };
}

const isReflectionOf = (account: Account, days: DateOfDay[]) =>
  sql<boolean>`account_id = ${account.id} and day between ${days[0]?.day ?? 0} and ${days.at(-1)?.day ?? 0}`;

async function loadLogs(db: Database, account: Account, days: DateOfDay[]): Promise<LogEntry[]> {
  const reflections = await db
    .selectFrom('reflection')
    .select(['day', 'at', 'logs'])
    .where(isReflectionOf(account, days))
    .orderBy('day')
    .execute();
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
      const items = await loadItems(app.db, account, days);
      return { habits: items.map(toJournalItem), logs: await loadLogs(app.db, account, days) };
    },
  );

  const entry = Type.Object({
    type: filledText(50),
    data: Type.Array(text(MAX_NOTE_LENGTH), { maxItems: 50 }),
  });
  const reflection = Type.Object({
    logData: Type.Array(entry, { maxItems: 20 }),
    date: Instant,
    startDate: Instant,
    endDate: Instant,
  });
  app.post(
    '/api/v1/log',
    { bodyLimit: MAX_REFLECTION_BYTES, schema: { body: reflection } },
    (request, reply) =>
      change(request, reply, async (db) => {
        const { id: accountId, timeZone } = request.account;
        const { date, logData } = request.body;
        const logs = logData.map(({ type, data }) => ({ type, data }));
        if (logs.flatMap(({ data }) => data).length > MAX_VALUES) throw new RequestError('TOO_LARGE');
        const row = { accountId, day: dayOf(date, timeZone), at: new Date(date), logs: JSON.stringify(logs) };
        await db
          .insertInto('reflection')
          .values(row)
          .onConflict((conflict) => conflict.columns(['accountId', 'day']).doUpdateSet(row))
          .execute();
        await assertReflectionsFit(db, accountId);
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
      const kept = sql<string>`(
        select coalesce(jsonb_agg(log order by position), '[]')
        from jsonb_array_elements(logs) with ordinality as entry (log, position)
        where log ->> 'type' <> all(${types}::text[]))`;
      await db
        .updateTable('reflection')
        .set({ logs: kept })
        .where(isReflectionOf(request.account, days))
        .execute();
    }),
  );
};
