import type { Database } from '../database/openDatabase';
import { hashSecret } from '../identity/secrets';
import type { Identity } from './Provider';

/** The longest that OAuth recommends for a code. */
const CODE_LIFETIME_MS = 10 * 60 * 1000;

/** Resolves to the subject whom the provider names for the code. */
type Exchange = (code: string, browserRedirect?: string) => Promise<string>;

/**
 * For a provider that accepts a code only once. The app sends it again when a sign-in was refused, for example to ask about a
 * guest's habits, and another process may get it. So the code stands for its person until a sign-in succeeds. It does so only in
 * a request like the first one, because others may find the code in the browser's history.
 */
export function exchangeOnce(db: Database, exchange: Exchange) {
  /** A retry can come while the first request still waits for the provider. */
  const running = new Map<string, ReturnType<typeof exchangeAndKeep>>();

  const find = (hash: string) =>
    db
      .selectFrom('exchangedCode')
      .select(['subject', 'endsAt'])
      .where('hash', '=', hash)
      .where('endsAt', '>', new Date())
      .executeTakeFirst();

  async function exchangeAndKeep(hash: string, code: string, browserRedirect?: string) {
    const subject = await exchange(code, browserRedirect);
    const endsAt = new Date(Date.now() + CODE_LIFETIME_MS);
    await db.insertInto('exchangedCode').values({ hash, subject, endsAt }).execute();
    return { subject, endsAt };
  }

  return async (code: string, browserRedirect?: string, guestId?: string): Promise<Identity> => {
    const hash = hashSecret(JSON.stringify([code, browserRedirect, guestId]));
    let person = await find(hash);
    if (!person) {
      const exchanged = running.get(hash) ?? exchangeAndKeep(hash, code, browserRedirect);
      running.set(hash, exchanged);
      person = await exchanged.finally(() => running.delete(hash));
    }
    return { subject: person.subject, token: { id: code, endsAt: person.endsAt, worksOnce: true } };
  };
}

export const deleteExpiredCodes = (db: Database) =>
  db.deleteFrom('exchangedCode').where('endsAt', '<', new Date()).execute();
