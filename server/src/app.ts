import { join } from 'node:path';

import { type TypeBoxTypeProvider } from '@fastify/type-provider-typebox';
import fastify, { type FastifyRequest } from 'fastify';
import { sql } from 'kysely';

import { type Area, loadAreas } from './areas';
import type { Database } from './database/openDatabase';
import { handleConnectionError, handleError, handleErrors } from './http/handleErrors';
import { replayRetries } from './http/change';
import { compressResponses } from './http/compressResponses';
import { readBodies } from './http/parseBody';
import { reportUntrustedProxy } from './http/reportUntrustedProxy';
import { type Account, followTimeZone, requireAccount } from './identity/sessions';
import { limitHeldBytes, MAX_HEADER_BYTES } from './limits/heldBytes';
import { refuseOnFullDisk } from './limits/refuseOnFullDisk';
import { rememberAccount, takeTurns } from './limits/takeTurns';
import { Outbox } from './mail/Outbox';
import { RemoteConfig } from './operations/RemoteConfig';
import { Telemetry } from './operations/Telemetry';
import type { Provider } from './providers/Provider';
import { createProviders, type ProviderSettings } from './providers/settings';
import { addSecurityHeaders } from './web/securityHeaders';
import { serveWebApp } from './web/serveWebApp';

declare module 'fastify' {
  interface FastifyInstance {
    db: Database;
    areas: Area[];
    outbox: Outbox;
    remoteConfig: RemoteConfig;
    telemetry: Telemetry;
    /** The data folder. */
    folder: string;
    /** The sign-in providers that are set up. */
    providers: Provider[];
    /** False while mails stay in the outbox. */
    sendsMail: boolean;
    /**
     * The address under which users reach this server. Without `PUBLIC_URL`, a given request supplies the host it
     * was sent to. The sender chooses that host, so pass it only for links in the response, never for mails.
     */
    publicUrl: (request?: FastifyRequest) => string;
  }
  interface FastifyRequest {
    /** Set on every route for signed-in users. */
    account: Account;
    /** `ip` is lost when the caller disconnects. */
    callerIp: string;
  }
}

export interface AppSettings {
  /** The built web app, served beside the APIs. */
  staticDir?: string;
  /** The address of a reverse proxy whose forwarded client address is trusted. */
  trustedProxy?: string;
  /** How long a request may take to arrive. */
  requestTimeoutMs?: number;
  providers?: ProviderSettings;
}

interface AppOptions extends AppSettings {
  db: Database;
  /** Where the embedded database keeps its files, if it is used and not in memory. */
  databaseFolder?: string;
  /** For everything that is kept as files. */
  folder: string;
  sendsMail: boolean;
  publicUrl: (request?: FastifyRequest) => string;
}

const REQUEST_TIMEOUT_MS = 30_000;
const IDLE_TIMEOUT_MS = 60_000;
const HEALTH_KEPT_MS = 1000;
const MAX_FORWARDED_LENGTH = 200;

export async function buildApp(options: AppOptions) {
  const { db, folder, publicUrl, staticDir, trustedProxy, requestTimeoutMs = REQUEST_TIMEOUT_MS } = options;
  const app = fastify({
    bodyLimit: 256 * 1024,
    // An upload that never ends, and a response that nobody reads, are cut off.
    requestTimeout: requestTimeoutMs,
    connectionTimeout: IDLE_TIMEOUT_MS,
    http: {
      headersTimeout: requestTimeoutMs,
      connectionsCheckingInterval: 1000,
      maxHeaderSize: MAX_HEADER_BYTES,
    },
    frameworkErrors: handleError,
    clientErrorHandler: handleConnectionError,
    forceCloseConnections: true,
    trustProxy: trustedProxy ?? false,
    genReqId: () => crypto.randomUUID(),
    // No type coercion: a string never becomes a number, and null stays null.
    ajv: { customOptions: { coerceTypes: false, removeAdditional: false } },
  }).withTypeProvider<TypeBoxTypeProvider>();

  const areas = await loadAreas();
  app.decorate('db', db);
  app.decorate('areas', areas);
  app.decorate('folder', folder);
  app.decorate('providers', createProviders(db, options.providers));
  app.decorate('sendsMail', options.sendsMail);
  app.decorate('outbox', new Outbox(join(folder, 'outbox')));
  app.decorate('remoteConfig', new RemoteConfig(folder));
  app.decorate('telemetry', new Telemetry(join(folder, 'reports')));
  app.decorate('publicUrl', publicUrl);

  app.decorateRequest('callerIp', '');
  app.addHook('onRequest', async (request) => {
    const { headers } = request;
    const forwarded = headers['x-forwarded-for'];
    // The proxy writes at the end. Thousands of invented addresses before it would take longer than the rest of a request.
    if (forwarded) headers['x-forwarded-for'] = String(forwarded).slice(-MAX_FORWARDED_LENGTH);
    request.callerIp = request.ip ?? '';
  });
  reportUntrustedProxy(app);
  addSecurityHeaders(app);
  handleErrors(app);
  compressResponses(app);
  limitHeldBytes(app);
  await readBodies(app);
  await serveWebApp(app, staticDir);

  let health: Promise<unknown> | undefined;
  app.get('/health', async () => {
    // Thousands may ask at once, and take no turns.
    health ??= sql`select 1`
      .execute(db)
      .finally(() => setTimeout(() => (health = undefined), HEALTH_KEPT_MS).unref());
    await health;
    return { status: 'ok' };
  });
  await app.register(async (api) => {
    api.addHook('onRequest', async (_request, reply) => {
      reply.header('Cache-Control', 'no-store');
    });
    replayRetries(api);
    if (options.databaseFolder) refuseOnFullDisk(api, options.databaseFolder);
    takeTurns(api);
    for (const routes of areas.flatMap((area) => area.openRoutes ?? [])) await api.register(routes);
    await api.register(async (signedIn) => {
      signedIn.decorateRequest('account');
      signedIn.addHook('preValidation', async (request) => {
        request.account = await requireAccount(db, request.headers.authorization);
        rememberAccount(request.headers.authorization!, request.account.id);
        await followTimeZone(db, request.account, request.headers['x-time-zone']);
      });
      for (const routes of areas.flatMap((area) => area.personalRoutes ?? []))
        await signedIn.register(routes);
    });
  });
  return app;
}
