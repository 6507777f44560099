import type { FastifyRequest } from 'fastify';
import { sql } from 'kysely';

import type { Database } from '../database/openDatabase';
import { RequestError } from '../http/RequestError';
import { Limit } from './Limit';
import { type Caller, isLoopback, networkOf } from './network';
import { isSmallChange } from './refuseOnFullDisk';

const DAY_MS = 24 * 60 * 60 * 1000;
/** The minimum that a change stores. */
const MIN_CHANGE_BYTES = 1000;
/** A pair of tokens, and the answer with them that is kept for repeats. */
const TOKEN_BYTES = 2000;

/** New accounts are free, so without a shared allowance one network could fill the disk with them. */
const bytesOfNetwork = new Limit('written bytes', 1_000_000_000, 'day');
/** An account may write this part of what is left, so something is always left for the next one. */
const SHARE = 1 / 20;
/** A day's use, which nobody loses to hundreds of greedy neighbours. */
const RESERVED_BYTES = 100_000;
/**
 * Nothing tells a newcomer from an invented one. So a network that creates too many accounts is refused only for moments,
 * and the more there are, the less is reserved for the next one.
 */
const newAccounts = new Limit('new accounts', 600, 'minute');
const reservations = new Limit('reservations', 10_000);
const RESERVED_BYTES_OF_NEW_ACCOUNTS = 5_000_000;

const todayOf = () => Math.floor(Date.now() / DAY_MS);

const sizeOf = ({ body }: FastifyRequest) =>
  Buffer.isBuffer(body) ? body.length : Buffer.byteLength(JSON.stringify(body ?? null));

const findAccount = (db: Database, id: string) =>
  db
    .selectFrom('account')
    .select(['writeDay', 'writtenBytes', 'reservedBytes', 'planBytes'])
    .where('id', '=', id);

interface Written {
  writtenBytes: number;
  reservedBytes: number;
}

/** Counts a new account of the caller's network, and returns what it may write a day in any case. */
export async function reserveBytes(db: Database, { callerIp }: Caller): Promise<number> {
  if (isLoopback(callerIp)) return RESERVED_BYTES;
  const network = networkOf(callerIp);
  await newAccounts.use(db, network);
  const count = await reservations.add(db, network);
  return Math.min(RESERVED_BYTES, Math.floor(RESERVED_BYTES_OF_NEW_ACCOUNTS / count));
}

async function assertWithin(
  shares: number,
  db: Database,
  { callerIp }: Caller,
  { writtenBytes, reservedBytes }: Written,
) {
  if (writtenBytes < shares * reservedBytes) return;
  const left = await bytesOfNetwork.left(db, networkOf(callerIp));
  if (writtenBytes >= shares * (reservedBytes + left * SHARE)) throw new RequestError('TOO_MUCH_TODAY');
}

async function assertSomeLeft(
  db: Database,
  request: FastifyRequest,
  { writeDay, ...written }: Written & { writeDay: number },
) {
  if (isLoopback(request.callerIp) || writeDay !== todayOf()) return;
  // Whoever has used it up can still delete, sign in and reset.
  await assertWithin(isSmallChange(request) ? 2 : 1, db, request, written);
}

/** Refuses a sign-in to an account that has written too much today. */
export const assertMayWrite = async (db: Database, request: FastifyRequest, accountId: string) =>
  assertSomeLeft(db, request, await findAccount(db, accountId).executeTakeFirstOrThrow());

/**
 * Locks the account's row until the transaction ends: the changes of one account run one after another, so they cannot
 * deadlock or slip past a quota together. Refuses them before any work when the account has written too much today.
 * Returns the size of the account's plans.
 */
export async function lockForWrite(db: Database, request: FastifyRequest): Promise<number> {
  const account = await findAccount(db, request.account.id).forNoKeyUpdate().executeTakeFirst();
  // The account was deleted, or merged into another one, while this request was under way.
  if (!account) throw new RequestError('NOT_SIGNED_IN');
  await assertSomeLeft(db, request, account);
  return account.planBytes;
}

/**
 * Returns what was counted, and the total of the day. An edit of one line can store the plans once more for each kept
 * day.
 */
async function countForAccount(db: Database, accountId: string, bytes: number, planBytes?: number) {
  const today = todayOf();
  const grownBytes =
    planBytes === undefined ? sql<number>`0` : sql<number>`greatest(plan_bytes - ${planBytes}, 0)`;
  const account = await db
    .updateTable('account')
    .set({
      writeDay: today,
      writtenBytes: sql`${bytes} + ${grownBytes} + case when write_day = ${today} then written_bytes else 0 end`,
    })
    .where('id', '=', accountId)
    .returning(['writtenBytes', 'reservedBytes', grownBytes.as('grownBytes')])
    .executeTakeFirst();
  return { bytes: bytes + (account?.grownBytes ?? 0), written: account };
}

/**
 * Counts everything that a change keeps towards the day's allowance. `answerBytes` is the size of the answer that is kept
 * for repeats. Call it last: the row of the network is locked from here to the end of the transaction.
 */
export async function countWrite(
  db: Database,
  request: FastifyRequest,
  answerBytes: number,
  planBytes: number,
): Promise<void> {
  const { account, callerIp } = request;
  if (isLoopback(callerIp)) return;
  let bytes = MIN_CHANGE_BYTES + answerBytes;
  if (account) {
    const counted = await countForAccount(db, account.id, bytes + sizeOf(request), planBytes);
    // One change can keep far more than was sent, which would add up with thousands of new accounts.
    if (counted.written && !isSmallChange(request)) await assertWithin(2, db, request, counted.written);
    ({ bytes } = counted);
  }
  await bytesOfNetwork.add(db, networkOf(callerIp), bytes);
}

/** Counts what is kept without a change that its account has signed. Call it outside any transaction. */
export async function countKept(
  { server: { db }, callerIp }: FastifyRequest,
  accountId: string,
  bytes: number,
) {
  if (isLoopback(callerIp)) return;
  await countForAccount(db, accountId, bytes);
  await bytesOfNetwork.add(db, networkOf(callerIp), bytes);
}

/** A refused change keeps nothing, but may have taken as long as one that succeeds. Call it outside any transaction. */
export async function countRefusal(request: FastifyRequest): Promise<void> {
  const { server, account, callerIp } = request;
  if (!account || isLoopback(callerIp)) return;
  await countForAccount(server.db, account.id, MIN_CHANGE_BYTES + sizeOf(request));
}

/**
 * Counts new tokens for their account. Call it outside any transaction: a sign-in locks its session first, other changes
 * their account.
 */
export async function countTokens({ server, callerIp }: FastifyRequest, accountId: string): Promise<void> {
  if (!isLoopback(callerIp)) await countForAccount(server.db, accountId, TOKEN_BYTES);
}
