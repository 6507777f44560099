import type { FastifyRequest } from 'fastify';

import type { Database } from '../database/openDatabase';
import { AttemptLimit } from '../limits/AttemptLimit';
import { hashInTurn } from '../limits/takeTurns';
import { hashPassword, isPassword } from './secrets';
import { endSessions } from './sessions';

export const passwordAttempts = new AttemptLimit('password');

interface Owner {
  email: string | null;
  passwordHash: string | null;
}

/** Every place where a password can be guessed counts its attempts here. */
export function checkPassword(request: FastifyRequest, owner: Owner, password: string): Promise<boolean> {
  const email = owner.email?.toLowerCase() ?? '';
  return hashInTurn(request, email, async () => {
    await passwordAttempts.begin(request, email);
    const isRight = await isPassword(password, owner.passwordHash);
    if (isRight) await passwordAttempts.giveBack(request, email);
    return isRight;
  });
}

export const hashNewPassword = (request: FastifyRequest, accountId: string, password: string) =>
  hashInTurn(request, accountId, () => hashPassword(password));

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
  await db
    .updateTable('account')
    .set({ passwordHash, signUpForm: null })
    .where('id', '=', accountId)
    .execute();
  await endSessions(db, accountId, keptSessionId);
}
