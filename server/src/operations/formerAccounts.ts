import type { TelemetryBatch } from '@orlenta/contract';
import type { FastifyInstance } from 'fastify';
import { sql } from 'kysely';

import type { AccountChange } from '../areas';
import type { Database } from '../database/openDatabase';
import { userOf } from './eraseReports';
import { DAYS_KEPT } from './Telemetry';

const DAY_MS = 24 * 60 * 60 * 1000;
const ACCOUNT_ID = /^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/;

/** By the clock of the database, which all processes share. The transaction may have waited for others. */
const NOW = sql<Date>`clock_timestamp()`;

/** The reports of an account that was merged belong to the other one from now on. */
export async function passOnReports({ db, accountId }: AccountChange, fromId: string): Promise<void> {
  await db.updateTable('formerAccount').set({ accountId }).where('accountId', '=', fromId).execute();
  await db.insertInto('formerAccount').values({ id: fromId, accountId }).execute();
}

/** Nobody owns the account's reports any more, unless it was merged. */
export async function disownReports({ db, accountId }: AccountChange): Promise<void> {
  await db
    .updateTable('formerAccount')
    .set({ accountId: null, endedAt: NOW })
    .where('accountId', '=', accountId)
    .execute();
  await db
    .insertInto('formerAccount')
    .values({ id: accountId, accountId: null, endedAt: NOW })
    .onConflict((conflict) => conflict.doNothing())
    .execute();
}

/** Anybody can create and delete hundreds of thousands of accounts a day. */
const USERS_AT_ONCE = 50_000;

/**
 * Returns a task that erases the reports of users who are gone, each once in this process: every machine may have a folder
 * of its own, and a process that ended in between starts again.
 */
export function disownedReportEraser({ db, telemetry }: Pick<FastifyInstance, 'db' | 'telemetry'>) {
  let erasedUntil = '-infinity';

  /**
   * Five minutes later, a report that was accepted just before its user was deleted has been written, and no transaction
   * with an earlier end is still open. All begins anew when the clock was set back. The ids come as one text, which takes a
   * tenth of the time of as many rows.
   */
  async function findNext() {
    const { rows } = await sql<{ ids: string | null; lastEnd: string }>`
      select string_agg(id::text, ',') as ids, max(ended_at)::text as last_end
      from (
        select id, ended_at from former_account
        where account_id is null and ended_at < now() - interval '5 minutes'
          and ended_at > case when ${erasedUntil}::timestamptz < now() then ${erasedUntil}::timestamptz else '-infinity' end
        order by ended_at fetch first ${USERS_AT_ONCE} rows with ties
      ) as next`.execute(db);
    return rows[0]!;
  }

  return async (signal?: AbortSignal) => {
    for (;;) {
      const { ids, lastEnd } = await findNext();
      if (ids === null) return;
      await telemetry.erase(ids.split(','), signal);
      erasedUntil = lastEnd;
    }
  };
}

/** By then the last of their reports has expired. */
export const forgetFormerAccounts = (db: Database) =>
  db
    .deleteFrom('formerAccount')
    .where('endedAt', '<', new Date(Date.now() - (DAYS_KEPT + 1) * DAY_MS))
    .execute();

/**
 * A phone may send reports long after its user was deleted, for example on another phone. Those that name nobody are
 * taken for those of the first user of their batch.
 */
export async function withoutDeletedUsers(db: Database, batch: TelemetryBatch): Promise<TelemetryBatch> {
  const { events, crashReports } = batch;
  const users = new Map(
    [...events, ...crashReports].map((report) => [report, userOf(JSON.stringify(report))]),
  );
  const ids = [...new Set(users.values())].filter(
    (id) => id !== undefined && ACCOUNT_ID.test(id),
  ) as string[];
  if (ids.length === 0) return batch;
  const isNamed = sql<boolean>`id = any(${ids}::uuid[])`;
  const accounts = await db
    .selectFrom('account')
    .select('id')
    .where(isNamed)
    .union(db.selectFrom('formerAccount').select('id').where(isNamed).where('accountId', 'is not', null))
    .execute();
  const deleted = ids.filter((id) => !accounts.some((account) => account.id === id));
  const isWanted = (report: object) => !deleted.includes(users.get(report as never) ?? ids[0]!);
  return { ...batch, events: events.filter(isWanted), crashReports: crashReports.filter(isWanted) };
}
