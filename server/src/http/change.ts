import { createCipheriv, createDecipheriv, createHash, createHmac, randomBytes } from 'node:crypto';

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import type { Database } from '../database/openDatabase';
import { cookieOfSender } from '../identity/sessionCookie';
import { countRefusal, countWrite, lockForWrite } from '../limits/dailyAllowance';
import { RequestError } from './RequestError';

/**
 * The first response is stored encrypted with the request as the key: it may hold fresh tokens, and only a caller
 * who can repeat the exact request can read it.
 */
class Seal {
  private readonly secret: Buffer;

  constructor(request: FastifyRequest, idempotencyKey: string) {
    const sender = cookieOfSender(request) ?? request.account?.id ?? request.headers.authorization ?? '';
    const parts = [idempotencyKey, sender, request.method, request.url, JSON.stringify(request.body ?? null)];
    this.secret = createHash('sha256').update(JSON.stringify(parts)).digest();
  }

  get name(): string {
    return this.derive('name').toString('base64url');
  }

  close(answer: unknown): string {
    const iv = randomBytes(12);
    const cipher = createCipheriv('aes-256-gcm', this.derive('content'), iv);
    const content = Buffer.concat([cipher.update(JSON.stringify(answer ?? null)), cipher.final()]);
    return Buffer.concat([iv, cipher.getAuthTag(), content]).toString('base64');
  }

  open(sealed: string): unknown {
    const bytes = Buffer.from(sealed, 'base64');
    const decipher = createDecipheriv('aes-256-gcm', this.derive('content'), bytes.subarray(0, 12));
    decipher.setAuthTag(bytes.subarray(12, 28));
    return JSON.parse(Buffer.concat([decipher.update(bytes.subarray(28)), decipher.final()]).toString());
  }

  private derive(purpose: string): Buffer {
    return createHmac('sha256', this.secret).update(purpose).digest();
  }
}

function sealOf(request: FastifyRequest): Seal | undefined {
  const key = request.headers['idempotency-key'];
  // An uploaded picture needs no seal, because its address works once; its bytes as JSON would block the process.
  if (typeof key !== 'string' || key === '' || Buffer.isBuffer(request.body)) return undefined;
  return new Seal(request, key);
}

const findResponse = (db: Database, seal: Seal) =>
  db.selectFrom('answeredRequest').select('answer').where('hash', '=', seal.name).executeTakeFirst();

/** Replays the stored response before validation: the first request may have made its retry invalid. */
export function replayRetries(app: FastifyInstance) {
  app.addHook('preHandler', async (request, reply) => {
    const seal = sealOf(request);
    if (!seal) return;
    const first = await findResponse(app.db, seal);
    if (!first?.answer) return;
    const answer = seal.open(first.answer);
    return reply.code(answer === null ? 204 : 200).send(answer);
  });
}

/** The answer of a change, and how many bytes are kept of it for retries. */
interface Outcome {
  answer: unknown;
  keptBytes: number;
}

/** Of two equal requests at the same moment, the second waits here until the first has committed. */
async function once(db: Database, request: FastifyRequest, work: () => Promise<unknown>): Promise<Outcome> {
  const seal = sealOf(request);
  if (!seal) return { answer: await work(), keptBytes: 0 };
  const own = await db
    .insertInto('answeredRequest')
    .values({ hash: seal.name, accountId: request.account?.id ?? null })
    .onConflict((conflict) => conflict.doNothing())
    .returning('hash')
    .executeTakeFirst();
  const first = own ? undefined : await findResponse(db, seal);
  if (first?.answer) return { answer: seal.open(first.answer), keptBytes: 0 };

  const answer = await work();
  const sealed = seal.close(answer);
  await db.updateTable('answeredRequest').set({ answer: sealed }).where('hash', '=', seal.name).execute();
  return { answer, keptBytes: sealed.length };
}

/**
 * Every change is one transaction, which also stores its response for retries.
 * The changes of one signed-in account run one after another.
 */
export async function change<Answer>(
  request: FastifyRequest,
  reply: FastifyReply,
  work: (db: Database) => Promise<Answer>,
): Promise<Answer> {
  let hasBegun = false;
  const transact = async (db: Database) => {
    const planBytes = request.account ? await lockForWrite(db, request) : 0;
    hasBegun = true;
    try {
      const { answer, keptBytes } = await once(db, request, () => work(db));
      await countWrite(db, request, keptBytes, planBytes);
      return { answer };
    } catch (error) {
      if (error instanceof RequestError && error.details.keepsChanges) return { refusal: error };
      throw error;
    }
  };
  const outcome = await request.server.db
    .transaction()
    .execute(transact)
    .catch(async (error: Error) => {
      if (hasBegun) await countRefusal(request);
      throw error;
    });
  if ('refusal' in outcome) throw outcome.refusal;
  if (outcome.answer == null) reply.code(204);
  return outcome.answer as Answer;
}
