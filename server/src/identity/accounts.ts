import type { FastifyRequest } from 'fastify';

import type { Database } from '../database/openDatabase';
import { isPassword } from './secrets';

export const findByEmail = (db: Database, email: string) =>
  db
    .selectFrom('account')
    .select(['id', 'email', 'passwordHash'])
    .where((where) => where(where.fn('lower', ['email']), '=', email.toLowerCase()))
    .executeTakeFirst();

interface Owner {
  email: string | null;
  passwordHash: string | null;
}

/** Every place where a password can be guessed counts its attempts here. */
export async function checkPassword(
  request: Pick<FastifyRequest, 'server' | 'ip'>,
  owner: Owner,
  password: string,
): Promise<boolean> {
  const takeBack = request.server.passwordAttempts.begin(request.ip, owner.email ?? '');
  const isRight = await isPassword(password, owner.passwordHash);
  if (isRight) takeBack();
  return isRight;
}
