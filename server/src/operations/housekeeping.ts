import type { FastifyInstance } from 'fastify';

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;

async function tidyUp({ db, telemetry }: FastifyInstance): Promise<void> {
  const now = Date.now();
  const ago = (time: number) => new Date(now - time);
  await db.deleteFrom('silentCode').where('endsAt', '<', ago(0)).execute();
  await db.deleteFrom('passwordReset').where('endsAt', '<', ago(0)).execute();
  await db.deleteFrom('answeredRequest').where('answeredAt', '<', ago(DAY)).execute();
  await db
    .deleteFrom('tokenPair')
    .using('session')
    .whereRef('session.id', '=', 'sessionId')
    .whereRef('tokenPair.round', '<', 'session.round')
    .where('accessEndsAt', '<', ago(90 * DAY))
    .execute();
  await telemetry.dropOld();
}

/** Drops once an hour what nobody may use any more. */
export function keepTidy(app: FastifyInstance): void {
  const tidy = () =>
    tidyUp(app).catch((error: Error) => console.error(`Old data could not be dropped: ${error.message}`));
  const timer = setInterval(tidy, HOUR);
  timer.unref();
  app.addHook('onClose', async () => clearInterval(timer));
}
