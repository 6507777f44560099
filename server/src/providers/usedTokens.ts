import type { FastifyRequest } from 'fastify';

import type { Database } from '../database/openDatabase';
import { hashSecret } from '../identity/secrets';
import { isFromBrowser } from './browsers';
import { type Identity, refusal } from './Provider';

/** Covers clocks that differ: an expired token is still accepted for a moment. */
const KEPT_AFTER_END_MS = 60 * 60 * 1000;

/**
 * A provider hands a browser its token in an address, which stays in the browser's history. So it signs in only once. A
 * phone gets it from the provider's SDK, and may send it again, unless it is a code. Call it in the transaction of the
 * sign-in: when that fails, the token stays unused.
 */
export async function useToken(db: Database, request: FastifyRequest, { token }: Identity): Promise<void> {
  const hash = hashSecret(token.id);
  if (token.worksOnce || isFromBrowser(request)) {
    const isFirst = await db
      .insertInto('usedProviderToken')
      .values({ hash, endsAt: token.endsAt ?? null })
      .onConflict((conflict) => conflict.doNothing())
      .returning('hash')
      .executeTakeFirst();
    if (!isFirst) throw refusal();
  } else {
    const used = await db
      .selectFrom('usedProviderToken')
      .select('hash')
      .where('hash', '=', hash)
      .executeTakeFirst();
    if (used) throw refusal();
  }
}

export const deleteExpiredTokens = (db: Database) =>
  db
    .deleteFrom('usedProviderToken')
    .where('endsAt', '<', new Date(Date.now() - KEPT_AFTER_END_MS))
    .execute();
