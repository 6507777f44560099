import { randomUUID } from 'node:crypto';

import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';
import Type from 'typebox';

import type { Database } from '../database/openDatabase';
import { change } from '../http/change';
import type { EndpointRoutes } from '../http/endpoints';
import { text } from '../http/fields';
import { RequestError } from '../http/RequestError';
import { hashSecret, newSecret } from '../identity/secrets';
import { countKept } from '../limits/dailyAllowance';
import { Limit } from '../limits/Limit';
import { queuePictureWork } from '../limits/pictureWork';
import { BUCKET, ownPicture } from './addresses';
import { reencode } from './reencode';

const UPLOAD_LIFETIME_MS = 10 * 60 * 1000;
const MAX_UPLOAD_BYTES = 5_000_000;

const uploads = new Limit('photo uploads', 50, 'day');

/** Makes this the account's photo, and deletes all others that it has uploaded. */
async function setPhoto(db: Database, accountId: string, imageUrl: string | null): Promise<void> {
  const name = ownPicture(imageUrl) ?? '';
  if (name) {
    const { numUpdatedRows } = await db
      .updateTable('photo')
      .set({ endsAt: null })
      .where('name', '=', name)
      .where('accountId', '=', accountId)
      .where('content', 'is not', null)
      .executeTakeFirst();
    if (numUpdatedRows === 0n) throw new RequestError('NOT_FOUND');
  }
  await db.deleteFrom('photo').where('accountId', '=', accountId).where('name', '!=', name).execute();
  await db.updateTable('account').set({ imageUrl }).where('id', '=', accountId).execute();
}

export const photoRoutes: EndpointRoutes = async (app) => {
  app.post('/api/v1/file/upload/url', (request, reply) =>
    change(request, reply, async (db) => {
      const accountId = request.account.id;
      await uploads.use(db, accountId);
      const name = `${randomUUID()}.jpg`;
      const secret = newSecret();
      await db
        .insertInto('photo')
        .values({
          name,
          accountId,
          uploadHash: hashSecret(secret),
          endsAt: new Date(Date.now() + UPLOAD_LIFETIME_MS),
        })
        .execute();
      return {
        bucket: BUCKET,
        fileName: name,
        url: `${app.publicUrl(request)}/${BUCKET}/${name}?key=${secret}`,
      };
    }),
  );

  const photo = Type.Object({ imageUrl: Type.String({ pattern: '^https?://', maxLength: 2000 }) });
  app.post('/api/v1/user/photo', { schema: { body: photo } }, (request, reply) =>
    change(request, reply, (db) => setPhoto(db, request.account.id, request.body.imageUrl)),
  );
  app.delete('/api/v1/user/photo', (request, reply) =>
    change(request, reply, (db) => setPhoto(db, request.account.id, null)),
  );
};

/** The secret in an upload URL replaces the bearer token, and a photo's random name protects it. */
export const photoFileRoutes: FastifyPluginAsyncTypebox = async (app) => {
  const params = Type.Object({ name: text(100) });

  // The app calls every picture "image/jpg"; only its bytes count.
  app.removeAllContentTypeParsers();
  app.addContentTypeParser(/^image\//, { parseAs: 'buffer' }, (_request, body, done) => done(null, body));

  app.put(
    `/${BUCKET}/:name`,
    {
      schema: { params, querystring: Type.Object({ key: text(100) }) },
      bodyLimit: MAX_UPLOAD_BYTES,
      // Decoding a picture takes as long as a large answer.
      config: { estimateBytes: async () => Infinity },
      // Before the upload waits for others, so that nobody waits for an unauthorised one.
      async preValidation({ params, query }) {
        const { numUpdatedRows } = await app.db
          .updateTable('photo')
          .set({ uploadHash: null })
          .where('name', '=', params.name)
          .where('uploadHash', '=', hashSecret(String(query.key)))
          .where('endsAt', '>', new Date())
          .executeTakeFirst();
        if (numUpdatedRows === 0n) throw new RequestError('NOT_FOUND');
      },
    },
    async (request, reply) => {
      const { params, body } = request;
      if (!Buffer.isBuffer(body)) throw new RequestError('NOT_VALID');
      const content = await queuePictureWork(() => reencode(body));
      const photo = await app.db
        .updateTable('photo')
        .set({ content })
        .where('name', '=', params.name)
        .returning('accountId')
        .executeTakeFirst();
      if (photo) await countKept(request, photo.accountId, content.length);
      return reply.code(204).send();
    },
  );

  app.get(`/${BUCKET}/:name`, { schema: { params } }, async ({ params }, reply) => {
    const photo = await app.db
      .selectFrom('photo')
      .select('content')
      .where('name', '=', params.name)
      .executeTakeFirst();
    if (!photo?.content) throw new RequestError('NOT_FOUND');
    // No shared cache may keep a photo that its owner has removed.
    reply.header('Cache-Control', 'private, max-age=31536000, immutable');
    return reply.type('image/jpeg').send(Buffer.from(photo.content));
  });
};
