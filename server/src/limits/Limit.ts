import { createHash } from 'node:crypto';

import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';
import { RequestError } from '../http/RequestError';

/** The message of each error code says how long to wait. */
const PERIODS = {
  minute: { lengthMs: 60 * 1000, refusal: 'UNAVAILABLE' },
  quarterHour: { lengthMs: 15 * 60 * 1000, refusal: 'TOO_MANY_ATTEMPTS' },
  day: { lengthMs: 24 * 60 * 60 * 1000, refusal: 'TOO_MUCH_TODAY' },
} as const;

/** The clocks of several processes differ a little, and parallel requests may arrive out of order. */
const CLOCK_TOLERANCE_MS = 60 * 1000;

/**
 * How much each key may use in a period that begins with its first use. It counts in the database, so it holds across
 * restarts and processes. Inside a transaction that rolls back, nothing is counted.
 */
export class Limit {
  constructor(
    private readonly name: string,
    private readonly max: number,
    private readonly period: keyof typeof PERIODS = 'quarterHour',
  ) {}

  /** Throws when the amount would exceed the limit. */
  async use(db: Database, key: string, amount = 1): Promise<void> {
    const used = await this.count(db, key, amount, this.max - amount);
    if (used === undefined || amount > this.max) throw this.refusal();
  }

  /** Returns false when the limit is used up. */
  async tryUse(db: Database, key: string): Promise<boolean> {
    return (await this.count(db, key, 1, this.max - 1)) !== undefined;
  }

  /** Counts what can't be refused, up to the limit. Returns how much has been used with it. */
  async add(db: Database, key: string, amount = 1): Promise<number> {
    return (await this.count(db, key, amount, this.max))!;
  }

  async left(db: Database, key: string): Promise<number> {
    const { rows } = await sql<{ used: number }>`
      select used from limit_usage as old where name = ${this.nameOf(key)} and not ${this.isOver()}`.execute(
      db,
    );
    return this.max - (rows[0]?.used ?? 0);
  }

  async giveBack(db: Database, key: string): Promise<void> {
    await db
      .updateTable('limitUsage')
      .set({ used: sql`greatest(used - 1, 0)` })
      .where('name', '=', this.nameOf(key))
      .execute();
  }

  async reset(db: Database, key: string): Promise<void> {
    await db.deleteFrom('limitUsage').where('name', '=', this.nameOf(key)).execute();
  }

  /** Counts nothing when more than `maxBefore` had been used. */
  private async count(
    db: Database,
    key: string,
    amount: number,
    maxBefore: number,
  ): Promise<number | undefined> {
    const end = new Date(Date.now() + PERIODS[this.period].lengthMs);
    const isOver = this.isOver();
    const { rows } = await sql<{ used: number }>`
      insert into limit_usage as old values (${this.nameOf(key)}, ${amount}, ${end})
      on conflict (name) do update set
        used = least(${this.max}, excluded.used + case when ${isOver} then 0 else old.used end),
        ends_at = case when ${isOver} then excluded.ends_at else old.ends_at end
      where ${isOver} or old.used <= ${maxBefore}
      returning used`.execute(db);
    return rows[0]?.used;
  }

  private isOver() {
    const now = new Date();
    // An end further away than the period is long was written while the clock was ahead.
    const latestEnd = new Date(now.getTime() + PERIODS[this.period].lengthMs + CLOCK_TOLERANCE_MS);
    return sql`(old.ends_at <= ${now} or old.ends_at > ${latestEnd})`;
  }

  private refusal() {
    return new RequestError(PERIODS[this.period].refusal);
  }

  private nameOf(key: string): string {
    return createHash('sha256').update(`${this.name} ${key}`).digest('base64url');
  }
}
