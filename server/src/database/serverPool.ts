import { setTimeout as sleep } from 'node:timers/promises';

import type { PostgresPool } from 'kysely';
import pg from 'pg';

import { DatabaseUnavailable, openPool, QueryTimeout } from './connections';

/** Many times what the longest query takes, the deletion of an account with ten years of data. */
const QUERY_TIMEOUT_MS = 30_000;
/** For this long the server keeps the locks of a transaction whose connection has vanished; by default for hours. */
const MAX_IDLE_MS = 15_000;
/** How long a query may take before a new connection shows whether the server is still there. */
const CHECK_INTERVAL_MS = 5000;
/** How often a server that did not answer is tried again. Nobody waits for that. */
const RETRY_INTERVAL_MS = 1000;
const CLOSE_TIMEOUT_MS = 5000;

/** A refusal is an answer too. */
const isAnswer = (error: unknown) => error instanceof pg.DatabaseError;

async function answers(config: pg.ClientConfig, timeoutMs: number): Promise<boolean> {
  const client = new pg.Client({ ...config, connectionTimeoutMillis: timeoutMs });
  client.on('error', () => {});
  try {
    await client.connect();
    return true;
  } catch (error) {
    return isAnswer(error);
  } finally {
    void client.end();
  }
}

/**
 * A pool for a server that can vanish without closing its connections. A query would wait for a quarter of an hour, and
 * everybody else for the few requests that run at once.
 */
export function openServerPool(
  config: pg.PoolConfig,
  {
    isLimited = (): boolean => true,
    queryTimeoutMs = QUERY_TIMEOUT_MS,
    checkIntervalMs = CHECK_INTERVAL_MS,
  } = {},
): PostgresPool {
  let isAway = false;
  let isClosed = false;

  /** Open connections may still work when new ones fail, for example without a name server. */
  async function answersQueries(): Promise<boolean> {
    const client = await pool.connect();
    await client.query('select', []).finally(() => client.release());
    return true;
  }

  const answersAgain = async () =>
    (await answers(config, checkIntervalMs)) ||
    Promise.race([answersQueries().catch(() => false), sleep(checkIntervalMs, false, { ref: false })]);

  async function refuseUntilItAnswers() {
    if (isAway) return;
    isAway = true;
    do await sleep(RETRY_INTERVAL_MS, undefined, { ref: false });
    while (!isClosed && !(await answersAgain()));
    isAway = false;
  }

  async function watch<Result>(query: Promise<Result>): Promise<Result> {
    let giveUp: (reason: Error) => void;
    const lost = new Promise<never>((_resolve, reject) => (giveUp = reject));
    const endQuery = () => giveUp(new QueryTimeout('a query took too long'));
    const timeout = isLimited() ? setTimeout(endQuery, queryTimeoutMs) : undefined;
    const check = setInterval(async () => {
      if (await answers(config, checkIntervalMs)) return;
      void refuseUntilItAnswers();
      giveUp(new QueryTimeout('it does not answer'));
    }, checkIntervalMs);
    try {
      return await Promise.race([query, lost]);
    } finally {
      clearTimeout(timeout);
      clearInterval(check);
    }
  }

  const onConnect = (client: pg.ClientBase) =>
    void client.query(`set idle_in_transaction_session_timeout = ${MAX_IDLE_MS}`).catch(() => {});
  const pool = openPool({ ...config, onConnect }, watch);
  return {
    // Queries that get no answer would hold up the end of the process.
    end() {
      isClosed = true;
      return Promise.race([pool.end(), sleep(CLOSE_TIMEOUT_MS, undefined, { ref: false })]);
    },
    async connect() {
      if (isAway) throw new DatabaseUnavailable(new Error('it did not answer'));
      try {
        return await pool.connect();
      } catch (error) {
        if (!isAnswer((error as Error).cause)) void refuseUntilItAnswers();
        throw error;
      }
    },
  };
}
