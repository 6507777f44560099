import type { GuestData } from '@orlenta/contract';
import { sql } from 'kysely';
import Type from 'typebox';

import type { AccountChange } from '../areas';
import type { Database } from '../database/openDatabase';
import { RequestError } from '../http/RequestError';
import { deleteAccount, lockAccount } from './accounts';

/** See `GuestData`. */
export const GuestDataField = Type.Optional(
  Type.Union([Type.Literal('take'), Type.Literal('leave'), Type.Literal('ask'), Type.Literal('new')]),
);

async function hasContent(guest: AccountChange): Promise<boolean> {
  for (const area of guest.app.areas) if (await area.hasContent?.(guest)) return true;
  return false;
}

/** Whether the guest's habits and notes go into the account. Every way to an account decides it here. */
export async function comesAlong(
  guest: AccountChange,
  isNewAccount: boolean,
  word: GuestData = 'take',
): Promise<boolean> {
  if (word === 'take' || word === 'leave') return word === 'take';
  if (word === 'new' && isNewAccount) return true;
  // Another window may be adding the first habit right now.
  await lockAccount(guest.db, guest.accountId);
  if (await hasContent(guest)) throw new RequestError('GUEST_HAS_DATA');
  // Only the answers to the first questions are left, which nobody has given yet for a new account.
  return isNewAccount;
}

/** An anonymous account whose user signs in to another one. */
export interface Guest {
  id: string;
  comesAlong: boolean;
}

/**
 * Moves everything of a guest who comes along into the account of `change`, and deletes the guest's. An account that was
 * registered or deleted just before the lock is left as it is. Resolves to the id of a guest who came along.
 */
export async function replaceGuest(
  change: AccountChange,
  { id, comesAlong }: Guest,
): Promise<string | undefined> {
  await lockAccount(change.db, change.accountId);
  const guest = await lockAccount(change.db, id);
  if (!guest || guest.email !== null || guest.provider !== null) return undefined;
  if (comesAlong) for (const area of change.app.areas) await area.onMerge?.(change, id);
  await deleteAccount({ ...change, accountId: id });
  return comesAlong ? id : undefined;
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
