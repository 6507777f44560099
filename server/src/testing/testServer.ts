import { randomUUID } from 'node:crypto';

import type { AuthTokenReply, ErrorRecord, Habit, SilentRegistration } from '@orlenta/contract';
import pg from 'pg';
import { afterAll, beforeAll } from 'vitest';

import { type RunningServer, startServer } from '../index';

/** With a PostgreSQL server in TEST_DATABASE_URL the tests run on it, each file in a database of its own. */
const clusterUrl = process.env.TEST_DATABASE_URL;

async function inCluster(statement: string) {
  const client = new pg.Client({ connectionString: clusterUrl });
  await client.connect();
  await client.query(statement).finally(() => client.end());
}

async function newDatabase() {
  if (!clusterUrl) return undefined;
  const name = `orlenta_test_${randomUUID().replaceAll('-', '')}`;
  await inCluster(`create database ${name}`);
  const url = new URL(clusterUrl);
  url.pathname = name;
  return { url: url.href, drop: () => inCluster(`drop database ${name} with (force)`) };
}

interface Call {
  body?: unknown;
  form?: Record<string, string>;
  headers?: Record<string, string>;
}

const silentGrant = { client_id: 'tests', ui_locales: 'en', grant_type: 'silent_code' };

/** One server for a whole test file, spoken to over HTTP as the app does. */
export function runTestServer(dataDir = 'memory') {
  let server: RunningServer;
  let database: Awaited<ReturnType<typeof newDatabase>>;

  beforeAll(async () => {
    database = await newDatabase();
    server = await startServer({ host: 'localhost', port: 0, dataDir, databaseUrl: database?.url });
  }, 60_000);
  afterAll(async () => {
    await server.close();
    await database?.drop();
  });

  async function call<Body = ErrorRecord>(method: string, path: string, { body, form, headers }: Call = {}) {
    const answer = await fetch(server.url + path, {
      method,
      headers: { ...(body !== undefined && { 'Content-Type': 'application/json' }), ...headers },
      body: form ? new URLSearchParams(form) : body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await answer.text();
    return { status: answer.status, body: (text && JSON.parse(text)) as Body };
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
    const { body: tokens } = await signIn({ ...silentGrant, timezone, ...registration.body });
    return personWith(tokens);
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

  return { call, signIn, newPerson, personWith };
}

export type Person = Awaited<ReturnType<ReturnType<typeof runTestServer>['newPerson']>>;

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
