import { type Kysely, sql } from 'kysely';

import type { Schema } from './schema';

/** SQL_ASCII, the encoding of a server without a locale, keeps every text as it was sent. */
const COMPLETE = ['UTF8', 'SQL_ASCII'];

/** A new database takes its encoding from the server's locale. Most others than UTF-8 refuse emojis. */
export async function checkEncoding(db: Kysely<Schema>, { isNew }: { isNew: boolean }): Promise<void> {
  const { rows } = await sql<{ encoding: string; user: string }>`
    select getdatabaseencoding() as encoding, current_user as user`.execute(db);
  const { encoding, user } = rows[0]!;
  if (COMPLETE.includes(encoding)) return;
  const command = `createdb --owner ${user} --encoding=UTF8 --locale=C.UTF-8 --template=template0 NAME`;
  const problem = `the database has the encoding ${encoding}, which refuses emojis and many letters`;
  if (isNew) throw new Error(`${problem}. Create another one with: ${command}`);
  console.error(`Texts are refused: ${problem}. Restore a backup into one that was created with: ${command}`);
}
