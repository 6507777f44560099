import type { FastifyInstance } from 'fastify';

const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;

async function tidyUp(app: FastifyInstance): Promise<void> {
  await app.db
    .deleteFrom('answeredRequest')
    .where('answeredAt', '<', new Date(Date.now() - DAY))
    .execute();
  for (const area of app.areas) await area.tidy?.(app);
}

/** Drops once an hour what nobody may use any more. */
export function keepTidy(app: FastifyInstance): void {
  const tidy = () =>
    tidyUp(app).catch((error: Error) => console.error(`Old data could not be dropped: ${error.message}`));
  const timer = setInterval(tidy, HOUR);
  timer.unref();
  app.addHook('onClose', async () => clearInterval(timer));
}
