/** A frozen tab keeps its lock, so the wait has a timeout. */
const LONGEST_WAIT = 10_000;

/**
 * Runs the work under a named lock that all tabs share. This is best effort: Web Locks are unavailable without TLS, and
 * after a timeout the work runs without the lock.
 */
export async function inOneTabAtATime<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  let result: Promise<Result> | undefined;
  const begin = () => (result ??= work());
  const turn = globalThis.navigator?.locks?.request(
    name,
    { signal: AbortSignal.timeout(LONGEST_WAIT) },
    begin,
  );
  await turn?.catch(() => {});
  return begin();
}
