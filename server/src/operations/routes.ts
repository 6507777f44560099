import type { FastifyPluginAsyncTypebox } from '@fastify/type-provider-typebox';
import Type from 'typebox';

import { filledText, Instant } from '../http/fields';

const BATCH_LIMIT = 10 * 1024 * 1024;

/** Long texts are cut when they are stored: a refused batch would only come back. */
const event = Type.Object({
  name: Type.String(),
  parameters: Type.Optional(
    Type.Record(Type.String(), Type.Union([Type.String(), Type.Number(), Type.Boolean(), Type.Null()])),
  ),
  date: Instant,
});
const crashReport = Type.Object({
  tag: Type.String(),
  message: Type.String(),
  stack: Type.Optional(Type.String()),
  context: Type.Array(Type.Object({ label: Type.String(), data: Type.Optional(Type.String()) })),
  date: Instant,
});
const batch = Type.Object({
  deviceId: filledText(100),
  events: Type.Array(event),
  crashReports: Type.Array(crashReport),
});

/** How the app is tuned and watched, signed in or not. */
export const operationRoutes: FastifyPluginAsyncTypebox = async (app) => {
  app.get('/api/v1/remote-config', () => app.remoteConfig.read());

  app.post(
    '/api/v1/telemetry',
    { bodyLimit: BATCH_LIMIT, schema: { body: batch } },
    async (request, reply) => {
      await app.telemetry.add(request.body);
      return reply.code(204).send();
    },
  );
};
