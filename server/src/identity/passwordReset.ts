import type { Database } from '../database/openDatabase';
import { findByEmail } from './accounts';
import { hashPassword, hashSecret, newSecret } from './secrets';

const LINK_LENGTH = 60 * 60 * 1000;

/** The code for a mail's link; nothing for an address without an account. */
export async function beginPasswordReset(db: Database, email: string): Promise<string | undefined> {
  const account = await findByEmail(db, email);
  if (!account) return undefined;
  const code = newSecret();
  await db
    .insertInto('passwordReset')
    .values({ hash: hashSecret(code), accountId: account.id, endsAt: new Date(Date.now() + LINK_LENGTH) })
    .execute();
  return code;
}

/**
 * Answers the account's address, or nothing when the link has expired. Signs out every device: whoever knew the old
 * password is not to stay.
 */
export async function finishPasswordReset(db: Database, code: string, password: string) {
  const passwordHash = await hashPassword(password);
  return db.transaction().execute(async (transaction) => {
    const reset = await transaction
      .deleteFrom('passwordReset')
      .where('hash', '=', hashSecret(code))
      .where('endsAt', '>', new Date())
      .returning('accountId')
      .executeTakeFirst();
    if (!reset) return undefined;
    const { accountId } = reset;
    await transaction.deleteFrom('session').where('accountId', '=', accountId).execute();
    await transaction.deleteFrom('passwordReset').where('accountId', '=', accountId).execute();
    const { email } = await transaction
      .updateTable('account')
      .set({ passwordHash })
      .where('id', '=', accountId)
      .returning('email')
      .executeTakeFirstOrThrow();
    return email;
  });
}
