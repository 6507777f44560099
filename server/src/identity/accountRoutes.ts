import { randomUUID } from 'node:crypto';

import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';
import { dayOf, isTimeZone, type UserInfo } from '@orlenta/contract';
import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Updateable } from 'kysely';
import Type from 'typebox';

import type { Schema } from '../database/schema';
import { change } from '../http/change';
import { filledText, Id, Instant, orNull, text } from '../http/fields';
import { RequestError } from '../http/RequestError';
import { checkPassword, findByEmail } from './accounts';
import { Email, NewPassword } from './fields';
import { hashPassword } from './secrets';
import { setTimeZone } from './sessions';

const DEVICE_LIMIT = 16 * 1024;

type Columns = Updateable<Schema['account']>;

const update = (request: FastifyRequest, reply: FastifyReply, columns: Columns) =>
  change(request, reply, async (db) => {
    await db.updateTable('account').set(columns).where('id', '=', request.account.id).execute();
  });

/** What signed-in people read and change about their accounts. */
export const accountRoutes: FastifyPluginAsyncTypebox = async (app) => {
  app.get('/api/v1/user', async ({ account }): Promise<UserInfo> => {
    const user = await app.db
      .selectFrom('account')
      .select(['id', 'country', 'name', 'surname', 'email', 'imageUrl'])
      .where('id', '=', account.id)
      .executeTakeFirstOrThrow();
    return { ...user, isRegistered: user.email !== null };
  });

  const names = Type.Object({ name: text(100), surname: text(100) });
  app.post('/api/v1/user', { schema: { body: names } }, (request, reply) => {
    const { name, surname } = request.body;
    return update(request, reply, { name, surname });
  });

  const language = Type.Object({ language: filledText(35) });
  app.post('/api/v1/user/language', { schema: { body: language } }, (request, reply) =>
    update(request, reply, { language: request.body.language }),
  );

  const country = Type.Object({ country: filledText(10) });
  app.post('/api/v1/user/country', { schema: { body: country } }, (request, reply) =>
    update(request, reply, { country: request.body.country }),
  );

  app.get('/api/v1/user/timezone', async ({ account }) => ({ timezone: account.timeZone }));

  const timezone = Type.Object({ timezone: filledText(100) });
  app.post('/api/v1/user/timezone', { schema: { body: timezone } }, async (request, reply) => {
    const { timezone: timeZone } = request.body;
    if (!isTimeZone(timeZone)) throw new RequestError('TIME_ZONE_NOT_VALID');
    return change(request, reply, async (db) => {
      await setTimeZone(db, request.account.sessionId, timeZone);
    });
  });

  const photo = Type.Object({ imageUrl: Type.String({ pattern: '^https?://', maxLength: 2000 }) });
  app.post('/api/v1/user/photo', { schema: { body: photo } }, (request, reply) =>
    update(request, reply, { imageUrl: request.body.imageUrl }),
  );
  app.delete('/api/v1/user/photo', (request, reply) => update(request, reply, { imageUrl: null }));

  app.post('/api/v1/user/terms/approve', (request, reply) =>
    update(request, reply, { termsApprovedAt: new Date() }),
  );

  const match = Type.Object({
    email: Email,
    name: filledText(100),
    surname: filledText(100),
    password: NewPassword,
  });
  app.post('/api/v1/user/register/match', { schema: { body: match } }, async (request, reply) => {
    const { email, name, surname, password } = request.body;
    const owner = await findByEmail(app.db, email);
    // The app registers once more when only the sign-in after it failed.
    const isRepeat = owner?.id === request.account.id && (await checkPassword(request, owner, password));
    if (owner && !isRepeat) throw new RequestError('EMAIL_TAKEN');
    if (!owner && request.account.isRegistered) throw new RequestError('ALREADY_REGISTERED');
    return update(request, reply, { email, name, surname, passwordHash: await hashPassword(password) });
  });

  const passwords = Type.Object({ currentPassword: text(200), newPassword: NewPassword });
  app.post('/api/v1/password/change', { schema: { body: passwords } }, async (request, reply) => {
    const { account } = request;
    const { currentPassword, newPassword } = request.body;
    const owner = await app.db
      .selectFrom('account')
      .select(['email', 'passwordHash'])
      .where('id', '=', account.id)
      .executeTakeFirstOrThrow();
    if (!(await checkPassword(request, owner, currentPassword))) {
      throw new RequestError('WRONG_CURRENT_PASSWORD');
    }
    const passwordHash = await hashPassword(newPassword);
    return change(request, reply, async (db) => {
      await db.updateTable('account').set({ passwordHash }).where('id', '=', account.id).execute();
      // Whoever signed in with the old password on another device has to know the new one.
      await db
        .deleteFrom('session')
        .where('accountId', '=', account.id)
        .where('id', '!=', account.sessionId)
        .execute();
    });
  });

  const device = Type.Object({ id: Type.Optional(orNull(Id)) });
  app.post('/api/v1/device', { bodyLimit: DEVICE_LIMIT, schema: { body: device } }, (request, reply) =>
    change(request, reply, async (db) => {
      const { id, ...details } = request.body;
      const row = {
        accountId: request.account.id,
        id: id ?? randomUUID(),
        details: JSON.stringify(details),
        updatedAt: new Date(),
      };
      await db
        .insertInto('device')
        .values(row)
        .onConflict((conflict) => conflict.columns(['accountId', 'id']).doUpdateSet(row))
        .execute();
      return { id: row.id };
    }),
  );

  const opened = Type.Object({ date: Instant });
  app.post('/api/v1/user/open-app/log', { schema: { body: opened } }, (request, reply) =>
    change(request, reply, async (db) => {
      const { id: accountId, timeZone } = request.account;
      await db
        .insertInto('openDay')
        .values({ accountId, day: dayOf(request.body.date, timeZone) })
        .onConflict((conflict) => conflict.doNothing())
        .execute();
    }),
  );
};
