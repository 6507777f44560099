import type { Database } from '../database/openDatabase';

const CORRECTION_TIME_MS = 60 * 60 * 1000;

/**
 * The account that a session has registered by e-mail, while nobody has signed in to it. Its response may have been lost, so
 * the same session can register it again, also under another address.
 */
export async function findSignUp(db: Database, sessionId: string): Promise<string | undefined> {
  const signUp = await db
    .selectFrom('signUp')
    .select('accountId')
    .where('sessionId', '=', sessionId)
    .where('endsAt', '>', new Date())
    .executeTakeFirst();
  return signUp?.accountId;
}

export async function noteSignUp(db: Database, sessionId: string, accountId: string): Promise<void> {
  const signUp = { accountId, endsAt: new Date(Date.now() + CORRECTION_TIME_MS) };
  await db
    .insertInto('signUp')
    .values({ sessionId, ...signUp })
    .onConflict((conflict) => conflict.column('sessionId').doUpdateSet(signUp))
    .execute();
}

export const endSignUp = (db: Database, accountId: string) =>
  db.deleteFrom('signUp').where('accountId', '=', accountId).execute();
