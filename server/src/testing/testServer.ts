import type { AuthTokenReply, ErrorRecord, Habit, SilentRegistration } from '@orlenta/contract';
import { afterAll, beforeAll } from 'vitest';

import { type RunningServer, type ServerOptions, startServer } from '../index';
import { newDatabase, type TestDatabase } from './newDatabase';

interface Call {
  body?: unknown;
  /** A raw body. */
  text?: string;
  form?: Record<string, string>;
  headers?: Record<string, string>;
}

/** An HTTP client that calls a server as the app does. */
export function createClient(urlOf: () => string) {
  async function call<Body = ErrorRecord>(
    method: string,
    path: string,
    { body, text, form, headers }: Call = {},
  ) {
    const response = await fetch(urlOf() + path, {
      method,
      headers: { ...(body !== undefined && { 'Content-Type': 'application/json' }), ...headers },
      body: form
        ? new URLSearchParams(form)
        : (text ?? (body === undefined ? undefined : JSON.stringify(body))),
    });
    const responseText = await response.text();
    return { status: response.status, body: (responseText && JSON.parse(responseText)) as Body };
  }

  const signIn = (form: Record<string, string>, headers?: Record<string, string>) =>
    call<AuthTokenReply>('POST', '/auth/token', {
      form: { client_id: 'tests', ui_locales: 'en', timezone: 'Europe/Berlin', ...form },
      headers,
    });

  /** A new anonymous account with a client that is signed in to it. */
  async function newPerson(timezone = 'Europe/Berlin') {
    const registration = await call<SilentRegistration>('POST', '/api/v1/user/register/silent', {
      body: { language: 'en', timezone },
    });
    const { body } = await signIn({ grant_type: 'silent_code', timezone, ...registration.body });
    return personWith(body);
  }

  function personWith(tokens: AuthTokenReply) {
    const Authorization = `Bearer ${tokens.access_token}`;
    const as =
      (method: string) =>
      <Body = ErrorRecord>(path: string, body?: unknown, headers: Record<string, string> = {}) =>
        call<Body>(method, path, { body, headers: { Authorization, ...headers } });
    return {
      tokens,
      id: tokens.UserId,
      Authorization,
      get: as('GET'),
      post: as('POST'),
      delete: as('DELETE'),
    };
  }

  return { urlOf, call, signIn, newPerson, personWith };
}

/** One server for a whole test file, with everything in memory. */
export function runTestServer(options: Partial<ServerOptions> = {}) {
  let server: RunningServer;
  let database: TestDatabase | undefined;

  beforeAll(async () => {
    database = await newDatabase();
    server = await startServer({
      host: 'localhost',
      port: 0,
      dataDir: 'memory',
      databaseUrl: database?.url,
      ...options,
    });
  });
  afterAll(async () => {
    await server.close();
    await database?.drop();
  });

  return { ...createClient(() => server.url), server: () => server };
}

export type Person = Awaited<ReturnType<ReturnType<typeof createClient>['newPerson']>>;

/** A daily habit without an end, unless told otherwise. */
export const aHabit = (changes: Partial<Habit> = {}): Habit => ({
  id: null,
  presetId: null,
  routineId: null,
  isCustom: true,
  primaryColor: '#58CC02',
  secondaryColor: '#CCEFB3',
  title: 'Read',
  symbol: 'sparkles',
  startDate: new Date().toISOString(),
  endDate: null,
  isRepeated: true,
  repeatFrequency: 0,
  repeatInterval: 1,
  repeatDays: null,
  goalUnit: 0,
  goalAmount: 2,
  startTimeSeconds: 0,
  endTimeSeconds: null,
  isReminderEnabled: false,
  subhabits: null,
  ...changes,
});
