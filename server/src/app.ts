import { join } from 'node:path';

import formbody from '@fastify/formbody';
import { type TypeBoxTypeProvider } from '@fastify/type-provider-typebox';
import fastify from 'fastify';
import { sql } from 'kysely';

import { type Area, loadAreas } from './areas';
import type { Database } from './database/openDatabase';
import { answerErrors } from './http/answerErrors';
import { answerRepeats } from './http/change';
import { compressAnswers } from './http/compressAnswers';
import { AttemptLimit } from './identity/AttemptLimit';
import { type Account, requireAccount } from './identity/sessions';
import { Outbox } from './operations/Outbox';
import { RemoteConfig } from './operations/RemoteConfig';
import { Telemetry } from './operations/Telemetry';
import { serveWebApp } from './web/serveWebApp';

declare module 'fastify' {
  interface FastifyInstance {
    db: Database;
    areas: Area[];
    outbox: Outbox;
    remoteConfig: RemoteConfig;
    telemetry: Telemetry;
    passwordAttempts: AttemptLimit;
    mailAttempts: AttemptLimit;
    /** The address under which people reach this server. */
    publicUrl: () => string;
  }
  interface FastifyRequest {
    /** Set on every route for signed-in people. */
    account: Account;
  }
}

export interface AppOptions {
  db: Database;
  /** For everything that is kept as files. */
  folder: string;
  publicUrl: () => string;
  staticDir?: string;
  trustedProxy?: string;
}

export async function buildApp({ db, folder, publicUrl, staticDir, trustedProxy }: AppOptions) {
  const app = fastify({
    bodyLimit: 256 * 1024,
    forceCloseConnections: true,
    trustProxy: trustedProxy ?? false,
    genReqId: () => crypto.randomUUID(),
    // A body means what it says: no text becomes a number, and null stays null.
    ajv: { customOptions: { coerceTypes: false, removeAdditional: false } },
  }).withTypeProvider<TypeBoxTypeProvider>();

  const areas = await loadAreas();
  app.decorate('db', db);
  app.decorate('areas', areas);
  app.decorate('outbox', new Outbox(join(folder, 'outbox')));
  app.decorate('remoteConfig', new RemoteConfig(folder));
  app.decorate('telemetry', new Telemetry(join(folder, 'reports')));
  app.decorate('publicUrl', publicUrl);
  app.decorate('passwordAttempts', new AttemptLimit());
  app.decorate('mailAttempts', new AttemptLimit());

  answerErrors(app);
  answerRepeats(app);
  compressAnswers(app);
  await app.register(formbody);
  const parseJson = app.getDefaultJsonParser('error', 'error');
  // Some clients announce JSON and then send nothing, for example with a deletion.
  app.addContentTypeParser<string>('application/json', { parseAs: 'string' }, (request, body, done) =>
    body === '' ? done(null) : parseJson(request, body, done),
  );
  await serveWebApp(app, staticDir);

  app.get('/health', async () => {
    await sql`select 1`.execute(db);
    return { status: 'ok' };
  });
  await app.register(async (api) => {
    api.addHook('onRequest', async (_request, reply) => {
      reply.header('Cache-Control', 'no-store');
    });
    for (const routes of areas.flatMap((area) => area.openRoutes ?? [])) await api.register(routes);
    await api.register(async (signedIn) => {
      signedIn.decorateRequest('account');
      signedIn.addHook('onRequest', async (request) => {
        request.account = await requireAccount(db, request.headers.authorization);
      });
      for (const routes of areas.flatMap((area) => area.personalRoutes ?? []))
        await signedIn.register(routes);
    });
  });
  return app;
}
