import { randomUUID } from 'node:crypto';

import { dayOf, isTimeZone, type UserInfo } from '@orlenta/contract';
import type { FastifyReply, FastifyRequest } from 'fastify';
import type { Updateable } from 'kysely';
import Type from 'typebox';

import type { Schema } from '../database/schema';
import { change } from '../http/change';
import type { EndpointRoutes } from '../http/endpoints';
import { filledText, Id, Instant, orNull, text } from '../http/fields';
import { RequestError } from '../http/RequestError';
import { presentAddress } from '../photos/addresses';
import { NewPassword } from './fields';
import { endResetLinks } from './passwordReset';
import { checkPassword, hashNewPassword, lockIfPasswordUnchanged, replacePassword } from './passwords';
import { setTimeZone } from './sessions';

const MAX_DEVICE_BYTES = 16 * 1024;
/** Beyond this the least recently seen devices are deleted. */
const MAX_DEVICES = 100;
const MAX_OPEN_DAYS = 30_000;

type Columns = Updateable<Schema['account']>;

const update = (request: FastifyRequest, reply: FastifyReply, columns: Columns) =>
  change(request, reply, async (db) => {
    await db.updateTable('account').set(columns).where('id', '=', request.account.id).execute();
  });

/** What signed-in users read and change about their accounts. */
export const accountRoutes: EndpointRoutes = async (app) => {
  app.get('/api/v1/user', async (request): Promise<UserInfo> => {
    const { account } = request;
    const user = await app.db
      .selectFrom('account')
      .select(['id', 'country', 'name', 'surname', 'email', 'imageUrl', 'language'])
      .where('id', '=', account.id)
      .executeTakeFirstOrThrow();
    const imageUrl = presentAddress(user.imageUrl, request);
    return { ...user, imageUrl, isRegistered: account.isRegistered };
  });

  const names = Type.Object(
    { name: Type.Optional(text(100)), surname: Type.Optional(text(100)) },
    { anyOf: [{ required: ['name'] }, { required: ['surname'] }] },
  );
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

  app.post('/api/v1/user/terms/approve', (request, reply) =>
    update(request, reply, { termsApprovedAt: new Date() }),
  );

  const passwords = Type.Object({ currentPassword: text(200), newPassword: NewPassword });
  app.post('/api/v1/password/change', { schema: { body: passwords } }, async (request, reply) => {
    const { account } = request;
    const { currentPassword, newPassword } = request.body;
    const owner = await app.db
      .selectFrom('account')
      .select(['id', 'email', 'emailConfirmedAt', 'passwordHash'])
      .where('id', '=', account.id)
      .executeTakeFirstOrThrow();
    if (!(await checkPassword(request, owner, currentPassword))) {
      throw new RequestError('WRONG_CURRENT_PASSWORD');
    }
    const passwordHash = await hashNewPassword(request, account.id, newPassword);
    return change(request, reply, async (db) => {
      if (!(await lockIfPasswordUnchanged(db, owner))) throw new RequestError('WRONG_CURRENT_PASSWORD');
      await replacePassword(db, account.id, passwordHash, account.sessionId);
      await endResetLinks(db, owner);
    });
  });

  const device = Type.Object({ id: Type.Optional(orNull(Id)) });
  app.post('/api/v1/device', { bodyLimit: MAX_DEVICE_BYTES, schema: { body: device } }, (request, reply) =>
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
      const forgotten = db
        .selectFrom('device')
        .select('id')
        .where('accountId', '=', row.accountId)
        .orderBy('updatedAt', 'desc')
        .offset(MAX_DEVICES);
      await db
        .deleteFrom('device')
        .where('accountId', '=', row.accountId)
        .where('id', 'in', forgotten)
        .execute();
      return { id: row.id };
    }),
  );

  const opened = Type.Object({ date: Instant });
  app.post('/api/v1/user/open-app/log', { schema: { body: opened } }, (request, reply) =>
    change(request, reply, async (db) => {
      const { id: accountId, timeZone } = request.account;
      const { count } = await db
        .selectFrom('openDay')
        .select(({ fn }) => fn.countAll<string>().as('count'))
        .where('accountId', '=', accountId)
        .executeTakeFirstOrThrow();
      if (Number(count) >= MAX_OPEN_DAYS) throw new RequestError('ACCOUNT_FULL');
      await db
        .insertInto('openDay')
        .values({ accountId, day: dayOf(request.body.date, timeZone) })
        .onConflict((conflict) => conflict.doNothing())
        .execute();
    }),
  );
};
