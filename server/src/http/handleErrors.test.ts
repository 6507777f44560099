import fastify from 'fastify';
import { DummyDriver, Kysely, PostgresAdapter, PostgresIntrospector, PostgresQueryCompiler } from 'kysely';
import { expect, it, vi } from 'vitest';

import type { Schema } from '../database/schema';
import { handleErrors } from './handleErrors';

it('logs an internal error, and sends the client only a general message', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const app = fastify();
  handleErrors(app);
  app.get('/habit/:id', async () => {
    throw new Error('relation "habit" does not exist');
  });
  const answer = await app.inject({ url: '/habit/secret', headers: { 'accept-language': 'it' } });
  expect([answer.statusCode, answer.json()]).toEqual([
    500,
    {
      errorCode: 'FAILED',
      errorMessage: 'Oops! Qualcosa è andato storto. Riprova.',
      correlationId: expect.any(String),
    },
  ]);
  const logged = log.mock.calls.join();
  expect(logged).toContain('relation "habit" does not exist');
  expect(logged).toContain(answer.json().correlationId);
  expect(logged).not.toContain('secret');
});

it('asks a user to sign in again whose account was deleted during the request', async () => {
  const app = fastify();
  handleErrors(app);
  const db = new Kysely<Schema>({
    dialect: {
      createAdapter: () => new PostgresAdapter(),
      createDriver: () => new DummyDriver(),
      createIntrospector: (database) => new PostgresIntrospector(database),
      createQueryCompiler: () => new PostgresQueryCompiler(),
    },
  });
  app.get('/user', () => db.selectFrom('account').select('id').executeTakeFirstOrThrow());
  const answer = await app.inject('/user');
  expect([answer.statusCode, answer.json().errorCode]).toEqual([401, 'NOT_SIGNED_IN']);
});
