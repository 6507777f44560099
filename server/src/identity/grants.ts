import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import Type, { type Static } from 'typebox';

import type { Database } from '../database/openDatabase';
import { text } from '../http/fields';
import { RequestError } from '../http/RequestError';
import { findByEmail, mergeAccounts } from './accounts';
import { checkPassword, lockIfPasswordUnchanged } from './passwords';
import { hashSecret } from './secrets';
import { readBearer, refreshSession, startSession, type Tokens } from './sessions';

export const TokenRequest = Type.Object({
  client_id: text(100),
  timezone: text(100),
  ui_locales: text(35),
  grant_type: text(50),
  username: Type.Optional(text(254)),
  password: Type.Optional(text(200)),
  code: Type.Optional(text(5000)),
  state: Type.Optional(text(200)),
  refresh_token: Type.Optional(text(200)),
  current_id: Type.Optional(text(50)),
});

type Request = Pick<FastifyRequest, 'server' | 'ip' | 'headers'> & { body: Static<typeof TokenRequest> };
type Grant = Tokens & { isNew?: boolean };
/** What takes long happens before the transaction; the function that comes back does the rest inside it. */
type PrepareGrant = (request: Request) => Promise<(db: Database) => Promise<Grant>>;

const byPassword: PrepareGrant = async (request) => {
  const { username: email = '', password = '', current_id: currentId } = request.body;
  const account = await findByEmail(request.server.db, email);
  const isRight = await checkPassword(request, account ?? { email, passwordHash: null }, password);
  if (!account || !isRight) throw new RequestError('WRONG_PASSWORD');

  return async (db) => {
    if (!(await lockIfPasswordUnchanged(db, account))) throw new RequestError('WRONG_PASSWORD');
    const bearer = currentId ? await readBearer(db, request.headers.authorization) : 'absent';
    // The app renews an expired token and asks again; to go on without it would leave the habits behind.
    if (bearer === 'expired') throw new RequestError('NOT_SIGNED_IN');
    if (typeof bearer === 'object' && bearer.id === currentId && !bearer.isRegistered) {
      await mergeAccounts({ app: request.server, db, accountId: account.id }, bearer.id);
    }
    return startSession(db, account.id);
  };
};

const bySilentCode: PrepareGrant = async ({ body: { code, state } }) => {
  return async (db) => {
    const registration = await db
      .deleteFrom('silentCode')
      .where('hash', '=', hashSecret(`${code}.${state}`))
      .where('endsAt', '>', new Date())
      .returning('language')
      .executeTakeFirst();
    if (!registration) throw new RequestError('CODE_NOT_VALID');
    const id = randomUUID();
    await db
      .insertInto('account')
      .values({ id, ...registration })
      .execute();
    return { ...(await startSession(db, id)), isNew: true };
  };
};

const byRefreshToken: PrepareGrant = async ({ body }) => {
  return (db) => refreshSession(db, body.refresh_token ?? '');
};

export const grants = new Map<string, PrepareGrant>([
  ['password', byPassword],
  ['silent_code', bySilentCode],
  ['refresh_token', byRefreshToken],
]);
