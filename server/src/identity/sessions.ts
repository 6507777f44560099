import { randomUUID } from 'node:crypto';

import type { Database } from '../database/openDatabase';
import { RequestError } from '../http/RequestError';
import { hashSecret, newSecret } from './secrets';

const ACCESS_LENGTH = 60 * 60 * 1000;

/** Who sends a request. */
export interface Account {
  id: string;
  sessionId: string;
  timeZone: string;
  isRegistered: boolean;
}

export interface Tokens {
  accountId: string;
  accessToken: string;
  refreshToken: string;
  endsAt: Date;
}

function newTokens() {
  const accessToken = newSecret();
  const refreshToken = newSecret();
  const endsAt = new Date(Date.now() + ACCESS_LENGTH);
  return {
    given: { accessToken, refreshToken, endsAt },
    stored: {
      accessHash: hashSecret(accessToken),
      accessEndsAt: endsAt,
      refreshHash: hashSecret(refreshToken),
    },
  };
}

export async function startSession(db: Database, accountId: string): Promise<Tokens> {
  const { given, stored } = newTokens();
  await db
    .insertInto('session')
    .values({ id: randomUUID(), accountId, ...stored })
    .execute();
  return { accountId, ...given };
}

/** Changes both tokens. A refresh token that was used before ends its whole session: one of its two users stole it. */
export async function refreshSession(db: Database, refreshToken: string): Promise<Tokens> {
  const { given, stored } = newTokens();
  const hash = hashSecret(refreshToken);
  const session = await db
    .updateTable('session')
    .set(stored)
    .where('refreshHash', '=', hash)
    .returning(['id', 'accountId'])
    .executeTakeFirst();
  if (!session) {
    const spent = db.selectFrom('spentRefreshToken').select('sessionId').where('hash', '=', hash);
    await db.deleteFrom('session').where('id', 'in', spent).execute();
    throw new RequestError('NOT_SIGNED_IN', { keepsChanges: true });
  }
  await db.insertInto('spentRefreshToken').values({ hash, sessionId: session.id }).execute();
  return { accountId: session.accountId, ...given };
}

export type BearerState = 'absent' | 'unknown' | 'expired' | Account;

/** An empty header means signed out, like none. */
export async function readBearer(db: Database, authorization: string | undefined): Promise<BearerState> {
  const token = /^Bearer (\S+)$/i.exec(authorization ?? '')?.[1];
  if (!token) return 'absent';
  const found = await db
    .selectFrom('session')
    .innerJoin('account', 'account.id', 'session.accountId')
    .select(['account.id', 'session.id as sessionId', 'accessEndsAt', 'timeZone', 'email'])
    .where('accessHash', '=', hashSecret(token))
    .executeTakeFirst();
  if (!found) return 'unknown';
  const { accessEndsAt, email, ...account } = found;
  return accessEndsAt <= new Date() ? 'expired' : { ...account, isRegistered: email !== null };
}

export async function requireAccount(db: Database, authorization: string | undefined): Promise<Account> {
  const bearer = await readBearer(db, authorization);
  if (typeof bearer === 'string') throw new RequestError('NOT_SIGNED_IN');
  return bearer;
}
