import type { FastifyRequest } from 'fastify';

import type { AccountChange } from '../areas';
import type { Database } from '../database/openDatabase';
import { isPassword } from './secrets';

export const findByEmail = (db: Database, email: string) =>
  db
    .selectFrom('account')
    .select(['id', 'email', 'passwordHash'])
    .where((where) => where(where.fn('lower', ['email']), '=', email.toLowerCase()))
    .executeTakeFirst();

export async function deleteAccount(change: AccountChange): Promise<void> {
  for (const area of change.app.areas) await area.onDelete?.(change);
  await change.db.deleteFrom('account').where('id', '=', change.accountId).execute();
}

/** Moves everything of the anonymous account `fromId` into the account of `change`, then deletes it. */
export async function mergeAccounts(change: AccountChange, fromId: string): Promise<void> {
  // What another device is writing to that account right now comes along, or is refused.
  await change.db.selectFrom('account').select('id').where('id', '=', fromId).forUpdate().execute();
  for (const area of change.app.areas) await area.onMerge?.(change, fromId);
  await deleteAccount({ ...change, accountId: fromId });
}

interface Owner {
  email: string | null;
  passwordHash: string | null;
}

/** Every place where a password can be guessed counts its attempts here. */
export async function checkPassword(
  request: Pick<FastifyRequest, 'server' | 'ip'>,
  owner: Owner,
  password: string,
): Promise<boolean> {
  const takeBack = request.server.passwordAttempts.begin(request.ip, owner.email ?? '');
  const isRight = await isPassword(password, owner.passwordHash);
  if (isRight) takeBack();
  return isRight;
}
