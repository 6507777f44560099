import { randomId } from '../randomId';
import { openTextStore } from '../storage';

/** A frozen tab keeps its lock, so the wait has a timeout. */
const LOCK_TIMEOUT_MS = 10_000;

/** What another tab has stored is seen here some milliseconds later, which can be after it has released its lock. */
const STORAGE_DELAY_MS = 100;

/**
 * Runs the work under a named lock that all tabs share. This is best effort: Web Locks are unavailable without TLS, and
 * after a timeout the work runs without the lock. Any number of tabs can hold it at once in the mode "shared".
 */
export async function withTabLock<Result>(
  name: string,
  work: () => Promise<Result>,
  mode?: 'shared',
): Promise<Result> {
  let result: Promise<Result> | undefined;
  const begin = () => (result ??= work());
  const turn = globalThis.navigator?.locks?.request(
    name,
    { mode, signal: AbortSignal.timeout(LOCK_TIMEOUT_MS) },
    begin,
  );
  await turn?.catch(() => {});
  return begin();
}

/**
 * Waits until no other tab holds the lock, and what it has stored is seen in this one. Resolves to whether there can be other
 * tabs.
 */
export async function waitForOtherTabs(name: string): Promise<boolean> {
  await withTabLock(name, async () => {});
  await new Promise((resolve) => setTimeout(resolve, STORAGE_DELAY_MS));
  return true;
}

const isPage = typeof document !== 'undefined';
/** Every page of the app has it open. */
const pages = isPage && globalThis.BroadcastChannel ? new BroadcastChannel('pages') : undefined;

/** Holds a new text after each change of person. */
const PERSON_KEY = 'person_mark';
const readPerson = () => openTextStore().getItem(PERSON_KEY);
let person = isPage ? readPerson() : null;

/**
 * "Back" can take a page out of the browser's cache as it was left, with what a former person has seen there. A message to such
 * a page makes the browser drop it. Safari keeps it all the same, so the page also looks by itself.
 */
export function forgetCachedPages(): void {
  pages?.postMessage('forget');
  person = randomId();
  openTextStore().setItem(PERSON_KEY, person);
}

function hideFromNextPerson({ persisted }: PageTransitionEvent): void {
  if (!persisted || readPerson() === person) return;
  document.body.style.display = 'none';
  location.reload();
}

if (isPage) addEventListener('pageshow', hideFromNextPerson);
