import type { FastifyInstance } from 'fastify';

import { spaceReclaimer } from '../database/reclaimSpace';
import { disownedReportEraser } from './formerAccounts';

const MINUTE_MS = 60 * 1000;
const HOUR_MS = 60 * MINUTE_MS;
const DAY_MS = 24 * HOUR_MS;
const RECLAIM_INTERVAL_MS = 10_000;

async function dropExpired(app: FastifyInstance): Promise<void> {
  await app.db
    .deleteFrom('answeredRequest')
    .where('answeredAt', '<', new Date(Date.now() - DAY_MS))
    .execute();
  for (const area of app.areas) await area.tidy?.(app);
}

/** Runs never overlap. Closing does not wait for the one under way: after the next start, another one does the rest. */
function repeat(
  app: FastifyInstance,
  intervalMs: number,
  task: (signal: AbortSignal) => Promise<void>,
): void {
  const closing = new AbortController();
  let running: Promise<void> | undefined;
  const timer = setInterval(() => {
    running ??= task(closing.signal)
      .catch((error: Error) => {
        if (!closing.signal.aborted) console.error(`Housekeeping failed: ${error.message}`);
      })
      .finally(() => (running = undefined));
  }, intervalMs).unref();
  app.addHook('onClose', async () => {
    clearInterval(timer);
    closing.abort();
  });
}

/** Regularly deletes expired data, and vacuums the embedded database, which has no autovacuum. */
export function startHousekeeping(app: FastifyInstance, { isEmbedded }: { isEmbedded: boolean }): void {
  repeat(app, HOUR_MS, () => dropExpired(app));
  repeat(app, MINUTE_MS, disownedReportEraser(app));
  if (isEmbedded) repeat(app, RECLAIM_INTERVAL_MS, spaceReclaimer(app.db));
}
