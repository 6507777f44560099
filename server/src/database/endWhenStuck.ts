import type { DatabaseError } from 'pg';

const TICK_MS = 1000;
const MAX_TICKS = 30;

function endProcess(reason: string): void {
  console.error(`The embedded database has stopped (${reason}). This process ends; please start it again.`);
  process.exit(1);
}

/** After a panic, or a log that cannot grow, the database answers no other query. */
const isFatal = ({ severity, file }: Partial<DatabaseError>) => severity === 'PANIC' || file === 'xlog.c';

/**
 * Ends the process when the embedded database has stopped: it runs inside this process and cannot be started again
 * without it. Ticks are counted in place of time, because a query needs only a few turns of the event loop to settle
 * after it has run, and there are no ticks while it runs or while the machine is suspended.
 */
export async function endWhenStuck<Result>(query: Promise<Result>): Promise<Result> {
  let ticks = 0;
  const timer = setInterval(() => {
    if (++ticks === MAX_TICKS) endProcess('a query did not end');
  }, TICK_MS);
  try {
    return await query;
  } catch (error) {
    if (isFatal(error as DatabaseError)) endProcess((error as Error).message);
    throw error;
  } finally {
    clearInterval(timer);
  }
}
