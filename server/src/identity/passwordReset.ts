import type { FastifyRequest } from 'fastify';

import type { Database } from '../database/openDatabase';
import { Limit } from '../limits/Limit';
import { networkOf } from '../limits/network';
import { inboxOf } from './accounts';
import { hashNewPassword, lockIfPasswordUnchanged, passwordAttempts, replacePassword } from './passwords';
import { hashSecret, newSecret } from './secrets';

/**
 * Anybody can ask for a mail to anybody, so an address gets only a few a day. The last of them must work until the next
 * one may be sent, so that its owner always has a link.
 */
const LINK_LIFETIME_MS = 24 * 60 * 60 * 1000;
const passwordMails = new Limit('password mails', 5, 'day');

const resets = new Limit('password reset', 50);

interface Account {
  id: string;
  email: string | null;
  emailConfirmedAt: Date | null;
}

const mailKeyOf = ({ email, emailConfirmedAt }: Account) =>
  emailConfirmedAt ? email!.toLowerCase() : inboxOf(email!);

/** Returns false when the address has got all its mails of the day. */
export const countPasswordMail = (db: Database, account: Account): Promise<boolean> =>
  passwordMails.tryUse(db, mailKeyOf(account));

/**
 * Call it with every change of the password: whoever holds a mailed link is locked out, and the next request gets a new
 * one. But an address that nobody has confirmed may belong to somebody else than the account's user, whose changes must
 * neither bring it more mails nor leave it without a link. So it keeps its links after the last mail of the day.
 */
export async function endResetLinks(
  db: Database,
  account: Account,
  isOwner = account.emailConfirmedAt !== null,
): Promise<void> {
  const key = mailKeyOf(account);
  if (isOwner) await passwordMails.reset(db, key);
  else if ((await passwordMails.left(db, key)) < 1) return;
  await db.deleteFrom('passwordReset').where('accountId', '=', account.id).execute();
}

/** Returns the code for the link in the reset mail. */
export async function beginPasswordReset(db: Database, accountId: string): Promise<string> {
  const code = newSecret();
  await db
    .insertInto('passwordReset')
    .values({ hash: hashSecret(code), accountId, endsAt: new Date(Date.now() + LINK_LIFETIME_MS) })
    .execute();
  return code;
}

/** The account of a link that has neither expired nor been used. */
export const accountOfReset = (db: Database, code: string) =>
  db
    .selectFrom('passwordReset')
    .innerJoin('account', 'account.id', 'accountId')
    .select(['id', 'email', 'emailConfirmedAt', 'passwordHash'])
    .where('hash', '=', hashSecret(code))
    .where('endsAt', '>', new Date())
    .executeTakeFirst();

/** Sets the password and signs out every device. False when the link has expired. */
export async function finishPasswordReset(
  request: FastifyRequest,
  code: string,
  password: string,
): Promise<boolean> {
  const { db } = request.server;
  // The code is checked first: a wrong one must not cost the time of a password hash.
  const account = await accountOfReset(db, code);
  if (!account) return false;
  await resets.use(db, networkOf(request.callerIp));
  const passwordHash = await hashNewPassword(request, account.id, password);
  const isDone = await db.transaction().execute(async (transaction) => {
    // Any password change, also one through this link, invalidates the link.
    if (!(await lockIfPasswordUnchanged(transaction, account))) return false;
    await replacePassword(transaction, account.id, passwordHash);
    // Only the owner of the address can have used a link.
    await endResetLinks(transaction, account, true);
    return true;
  });
  if (isDone) await passwordAttempts.forgive(request, account.email ?? '');
  return isDone;
}
