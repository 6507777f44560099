import { dayOf } from '@orlenta/contract';
import type { FastifyRequest } from 'fastify';
import { sql } from 'kysely';

import { MAX_SMALL_BYTES } from '../limits/takeTurns';

/** What a day of a habit takes when it is only counted. */
const BYTES_OF_COUNTED_DAY = 15;
const USUAL_PLAN_BYTES = 500;

/** The plans of all habits, once for each day of the requested window on which they can be due. */
export async function estimateItems({ server, account, params }: FastifyRequest): Promise<number> {
  const { start, end } = params as { start: string; end: string };
  const [first, last] = [dayOf(start, account.timeZone), dayOf(end, account.timeZone)];
  // Includes replaced plans and single days, so for most accounts it is too much, but it costs no query.
  const most = (last - first + 1) * account.planBytes;
  if (most <= MAX_SMALL_BYTES) return most;
  const { rows } = await sql<{ bytes: number }>`
    select coalesce(sum(bytes * greatest(0, least(last_day, next_day - 1, ${last}) - greatest(start_day, from_day, ${first}) + 1)), 0)::float8
      as bytes
    from (
      select from_day, start_day, octet_length(plan::text) as bytes,
        case when (plan ->> 'isRepeated')::boolean then end_day else start_day end as last_day,
        lead(from_day) over (partition by habit_id order by from_day) as next_day
      from habit join habit_version on habit_id = id where account_id = ${account.id}
    ) as version`.execute(server.db);
  return rows[0]!.bytes;
}

export const estimateSummary = async (request: FastifyRequest) =>
  ((await estimateItems(request)) / USUAL_PLAN_BYTES) * BYTES_OF_COUNTED_DAY;

/** Every day that the account has ever ticked. */
export async function estimateHistory({ server, account }: FastifyRequest): Promise<number> {
  const { marks } = await server.db
    .selectFrom('habit')
    .select(({ fn }) => fn.sum<string | null>('markCount').as('marks'))
    .where('accountId', '=', account.id)
    .executeTakeFirstOrThrow();
  return account.planBytes + Number(marks) * BYTES_OF_COUNTED_DAY;
}
