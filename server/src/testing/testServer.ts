import { randomUUID } from 'node:crypto';

import type { AuthTokenReply, ErrorRecord, Habit, SilentRegistration } from '@orlenta/contract';
import pg from 'pg';
import { afterAll, beforeAll, vi } from 'vitest';

import { type RunningServer, startServer } from '../index';

// Passwords are slow on purpose, and a busy machine makes them slower.
vi.setConfig({ testTimeout: 60_000, hookTimeout: 60_000 });

/** With a PostgreSQL server in TEST_DATABASE_URL the tests run on it, each file in a database of its own. */
const clusterUrl = process.env.TEST_DATABASE_URL;

async function inCluster(statement: string) {
  const client = new pg.Client({ connectionString: clusterUrl });
  await client.connect();
  await client.query(statement).finally(() => client.end());
}

interface TestDatabase {
  url: string;
  drop: () => Promise<void>;
}

/** Nothing when the tests run on the embedded database. */
export async function newDatabase(): Promise<TestDatabase | undefined> {
  if (!clusterUrl) return undefined;
  const name = `orlenta_test_${randomUUID().replaceAll('-', '')}`;
  await inCluster(`create database ${name}`);
  const url = new URL(clusterUrl);
  url.pathname = name;
  return { url: url.href, drop: () => inCluster(`drop database ${name} with (force)`) };
}

interface Call {
  body?: unknown;
  /** A body as it is. */
  text?: string;
  form?: Record<string, string>;
  headers?: Record<string, string>;
}

/** Speaks to a server over HTTP, as the app does. */
export function speakTo(urlOf: () => string) {
  async function call<Body = ErrorRecord>(
    method: string,
    path: string,
    { body, text, form, headers }: Call = {},
  ) {
    const answer = await fetch(urlOf() + path, {
      method,
      headers: { ...(body !== undefined && { 'Content-Type': 'application/json' }), ...headers },
      body: form
        ? new URLSearchParams(form)
        : (text ?? (body === undefined ? undefined : JSON.stringify(body))),
    });
    const answered = await answer.text();
    return { status: answer.status, body: (answered && JSON.parse(answered)) as Body };
  }

  const signIn = (form: Record<string, string>, headers?: Record<string, string>) =>
    call<AuthTokenReply>('POST', '/auth/token', {
      form: { client_id: 'tests', ui_locales: 'en', timezone: 'Europe/Berlin', ...form },
      headers,
    });

  /** A new anonymous account, and requests in its name. */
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
export function runTestServer() {
  let server: RunningServer;
  let database: TestDatabase | undefined;

  beforeAll(async () => {
    database = await newDatabase();
    server = await startServer({ host: 'localhost', port: 0, dataDir: 'memory', databaseUrl: database?.url });
  });
  afterAll(async () => {
    await server.close();
    await database?.drop();
  });

  return speakTo(() => server.url);
}

export type Person = Awaited<ReturnType<ReturnType<typeof speakTo>['newPerson']>>;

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
