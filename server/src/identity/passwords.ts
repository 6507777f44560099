import type { Database } from '../database/openDatabase';
import { AttemptLimit } from '../limits/AttemptLimit';
import type { Caller } from '../limits/network';
import { isPassword } from './secrets';
import { endSessions } from './sessions';

export const passwordAttempts = new AttemptLimit('password');

interface Owner {
  email: string | null;
  passwordHash: string | null;
}

/** Every place where a password can be guessed counts its attempts here. */
export async function checkPassword(caller: Caller, owner: Owner, password: string): Promise<boolean> {
  const email = owner.email ?? '';
  await passwordAttempts.begin(caller, email);
  const isRight = await isPassword(password, owner.passwordHash);
  if (isRight) await passwordAttempts.giveBack(caller, email);
  return isRight;
}

/**
 * A password is checked before the transaction, and may have been changed since. This looks again, and keeps it from
 * changing until the transaction ends.
 */
export async function lockIfPasswordUnchanged(
  db: Database,
  account: Owner & { id: string },
): Promise<boolean> {
  const current = await db
    .selectFrom('account')
    .select('passwordHash')
    .where('id', '=', account.id)
    .forNoKeyUpdate()
    .executeTakeFirst();
  return current?.passwordHash === account.passwordHash;
}

/** Whoever knew the old password is locked out; only `keptSessionId` stays signed in. See also `endResetLinks`. */
export async function replacePassword(
  db: Database,
  accountId: string,
  passwordHash: string,
  keptSessionId?: string,
) {
  await db.updateTable('account').set({ passwordHash }).where('id', '=', accountId).execute();
  await endSessions(db, accountId, keptSessionId);
}
