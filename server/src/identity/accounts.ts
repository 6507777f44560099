import { sql } from 'kysely';

import type { AccountChange } from '../areas';
import type { Database } from '../database/openDatabase';

export const findByEmail = (db: Database, email: string) =>
  db
    .selectFrom('account')
    .select(['id', 'email', 'emailConfirmedAt', 'passwordHash'])
    .where((where) => where(where.fn('lower', ['email']), '=', email.toLowerCase()))
    .executeTakeFirst();

/** "ada+1@…" and "ada+2@…" usually reach one inbox, so limits for mails count them as one address. */
export const inboxOf = (email: string) => email.toLowerCase().replace(/\+.*(?=@)/, '+');

/** Waits for what other devices are writing to the account right now; their later requests are refused. */
export const lockAccount = (db: Database, id: string) =>
  db.selectFrom('account').select(['email', 'provider']).where('id', '=', id).forUpdate().executeTakeFirst();

export async function deleteAccount(change: AccountChange): Promise<void> {
  await lockAccount(change.db, change.accountId);
  for (const area of change.app.areas) await area.onDelete?.(change);
  await change.db.deleteFrom('account').where('id', '=', change.accountId).execute();
}

export async function hasContent(change: AccountChange): Promise<boolean> {
  for (const area of change.app.areas) if (await area.hasContent?.(change)) return true;
  return false;
}

/** An anonymous account whose user signs in to another one. */
export interface Guest {
  id: string;
  /** Nothing comes along: what the guest has made is deleted. */
  isLeft: boolean;
}

/**
 * Moves everything of the guest's account into the account of `change`, unless it is left, then deletes it. An account
 * that was registered or deleted just before the lock is left as it is. Resolves to the id of a guest who came along.
 */
export async function replaceGuest(
  change: AccountChange,
  { id, isLeft }: Guest,
): Promise<string | undefined> {
  await lockAccount(change.db, change.accountId);
  const guest = await lockAccount(change.db, id);
  if (!guest || guest.email !== null || guest.provider !== null) return undefined;
  if (!isLeft) for (const area of change.app.areas) await area.onMerge?.(change, id);
  await deleteAccount({ ...change, accountId: id });
  return isLeft ? undefined : id;
}

/** The id of the guest when an earlier sign-in, whose response was lost, has merged it into the account. */
export async function findEarlierGuest(db: Database, accountId: string, guestId?: string) {
  if (!guestId) return undefined;
  const merged = await db
    .selectFrom('formerAccount')
    .select('id')
    .where('accountId', '=', accountId)
    .where(sql`id::text`, '=', guestId)
    .executeTakeFirst();
  return merged?.id;
}
