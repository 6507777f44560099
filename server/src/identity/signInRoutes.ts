import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';
import { type AuthTokenReply, isTimeZone, type SilentRegistration } from '@orlenta/contract';
import Type from 'typebox';

import { change } from '../http/change';
import { filledText, Id, orNull } from '../http/fields';
import { assertMayWrite, countTokens, reserveBytes } from '../limits/dailyAllowance';
import { Limit } from '../limits/Limit';
import { rememberAccount } from '../limits/takeTurns';
import { deleteAccount } from './accounts';
import { prepareGrant, TokenRequest } from './grants';
import { findEarlierGuest } from './guests';
import { hashSecret, newSecret } from './secrets';
import { answerWithoutSession, removeSessionCookie, sendSessionCookie } from './sessionCookie';
import { requireAccount, setTimeZone } from './sessions';

const SILENT_CODE_LIFETIME_MS = 10 * 60 * 1000;

const tokensOfAccount = new Limit('tokens', 300);

/** Sign-in and sign-out. Sign-out routes authenticate inside their handler, because a retry has no valid token left. */
export const signInRoutes: FastifyPluginAsyncTypebox = async (app) => {
  const silent = Type.Object({ language: filledText(35) });
  app.post('/api/v1/user/register/silent', { schema: { body: silent } }, (request, reply) =>
    change(request, reply, async (db): Promise<SilentRegistration> => {
      const reservedBytes = await reserveBytes(db, request);
      const code = newSecret();
      const state = newSecret();
      await db
        .insertInto('silentCode')
        .values({
          hash: hashSecret(`${code}.${state}`),
          language: request.body.language,
          reservedBytes,
          endsAt: new Date(Date.now() + SILENT_CODE_LIFETIME_MS),
        })
        .execute();
      return { code, state };
    }),
  );

  const token = {
    schema: { body: TokenRequest },
    config: { worksOnFullDisk: true },
    preSerialization: sendSessionCookie,
    errorHandler: answerWithoutSession,
  };
  app.post('/auth/token', token, async (request, reply) => {
    const grant = await prepareGrant(request);
    const answer = await change(request, reply, async (db): Promise<AuthTokenReply> => {
      const { accountId, sessionId, accessToken, refreshToken, endsAt, isNew, guestId } = await grant(db);
      await tokensOfAccount.use(db, accountId);
      await assertMayWrite(db, request, accountId);
      const { timezone: timeZone } = request.body;
      // A device may send a time zone that this server does not know yet; the sign-in still succeeds.
      if (isTimeZone(timeZone)) await setTimeZone(db, sessionId, timeZone);
      return {
        access_token: accessToken,
        refresh_token: refreshToken,
        expires_date: endsAt.toISOString(),
        UserId: accountId,
        is_register: isNew ? '1' : '0',
        guest_id: guestId ?? (await findEarlierGuest(db, accountId, request.body.current_id)),
      };
    });
    await countTokens(request, answer.UserId);
    rememberAccount(`Bearer ${answer.access_token}`, answer.UserId);
    return answer;
  });

  const logout = {
    schema: { body: Type.Object({ deviceId: Type.Optional(orNull(Id)) }) },
    config: { worksOnFullDisk: true },
    onSend: removeSessionCookie,
  };
  app.post('/api/v1/device/logout', logout, (request, reply) =>
    change(request, reply, async (db) => {
      const { id: accountId, sessionId } = await requireAccount(db, request.headers.authorization);
      await db.deleteFrom('session').where('id', '=', sessionId).execute();
      const { deviceId } = request.body;
      if (!deviceId) return;
      await db.deleteFrom('device').where('accountId', '=', accountId).where('id', '=', deviceId).execute();
    }),
  );

  app.delete('/api/v1/user', { onSend: removeSessionCookie }, (request, reply) =>
    change(request, reply, async (db) => {
      const { id } = await requireAccount(db, request.headers.authorization);
      await deleteAccount({ app, db, accountId: id });
    }),
  );
};
