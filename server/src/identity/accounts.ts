import type { Insertable } from 'kysely';

import type { AccountChange } from '../areas';
import type { Database } from '../database/openDatabase';
import type { Schema } from '../database/schema';
import { RequestError } from '../http/RequestError';

export const findByEmail = (db: Database, email: string) =>
  db
    .selectFrom('account')
    .select(['id', 'email', 'emailConfirmedAt', 'passwordHash', 'signUpForm'])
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

/** Registers the anonymous account with this id, unless another request has just done so, or creates a new one. */
export const registerAccount = (
  db: Database,
  { id, language, ...registration }: Insertable<Schema['account']>,
) =>
  db
    .insertInto('account')
    .values({ id, language, ...registration })
    .onConflict((conflict) =>
      conflict
        .column('id')
        .doUpdateSet(registration)
        .where('account.email', 'is', null)
        .where('account.provider', 'is', null),
    )
    .returning('id')
    .executeTakeFirstOrThrow(() => new RequestError('ALREADY_REGISTERED'));
