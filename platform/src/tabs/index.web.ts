/** A tab that the browser has put to sleep keeps its turn. */
const LONGEST_WAIT = 10_000;

/**
 * Does the work when no other tab of this browser does work of that name. Do not rely on it: browsers offer no turns
 * to pages without TLS, and after a while the work begins all the same.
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
