import { withTabLock } from '@orlenta/platform';

const pending = new Set<Promise<unknown>>();
/** Every change under way holds it, in any tab. */
const LOCK = 'guest changes';

/** For a change of what a guest can take along into an account. */
export function noteGuestChange(change: Promise<unknown>): void {
  const forget = () => pending.delete(change);
  pending.add(change);
  const ended = change.then(forget, forget);
  void withTabLock(LOCK, () => ended, 'shared');
}

/**
 * Waits for the guest's changes that are still on their way. Otherwise the server may find nothing to ask about, and delete the
 * guest before the first habit arrives.
 */
export async function guestChangesAnswered(): Promise<void> {
  await Promise.allSettled(pending);
  await withTabLock(LOCK, async () => {});
}
