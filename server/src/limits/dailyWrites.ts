import type { FastifyRequest } from 'fastify';
import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';
import { RequestError } from '../http/RequestError';
import { Limit } from './Limit';
import { isLoopback, networkOf } from './network';

const DAY_MS = 24 * 60 * 60 * 1000;
const MAX_BYTES_PER_DAY = 50_000_000;
/** The minimum that a change stores, including its cached response. */
const MIN_CHANGE_BYTES = 1000;

/**
 * New accounts are free, so without a shared allowance one network could fill the disk with them. An invented e-mail
 * address registers one too. Apart, so that nobody can use up the allowance of members with anonymous accounts.
 */
const anonymousBytes = new Limit('bytes of anonymous accounts', 200_000_000, 'day');
const memberBytes = new Limit('bytes of members', 1_000_000_000, 'day');

function sizeOf({ body }: FastifyRequest): number {
  return Buffer.isBuffer(body) ? body.length : Buffer.byteLength(JSON.stringify(body ?? null));
}

/**
 * Counts a change towards the account's daily allowance. This also locks the account's row until the transaction ends:
 * the changes of one account run one after another, so they cannot deadlock or slip past a quota together.
 */
export async function lockAndCountWrite(db: Database, request: FastifyRequest): Promise<void> {
  const today = Math.floor(Date.now() / DAY_MS);
  const bytes = MIN_CHANGE_BYTES + sizeOf(request);
  const account = await db
    .updateTable('account')
    .set({
      writeDay: today,
      writtenBytes: sql`${bytes} + case when write_day = ${today} then written_bytes else 0 end`,
    })
    .where('id', '=', request.account.id)
    .returning('writtenBytes')
    .executeTakeFirst();
  // The account was deleted, or merged into another one, while this request was under way.
  if (!account) throw new RequestError('NOT_SIGNED_IN');
  if (account.writtenBytes > MAX_BYTES_PER_DAY) throw new RequestError('TOO_MUCH_TODAY');
  if (isLoopback(request.callerIp)) return;
  const ofNetwork = request.account.isRegistered ? memberBytes : anonymousBytes;
  await ofNetwork.use(db, networkOf(request.callerIp), bytes);
}
