import { withTabLock } from '@orlenta/platform';

/** With the id of the user who made the change. */
const pending = new Map<Promise<unknown>, string | undefined>();
/** Every change of that user under way holds it, in any tab. */
const lockOf = (userId?: string) => `changes of ${userId}`;

/** For a change of what a guest can take along into an account. */
export function noteGuestChange(change: Promise<unknown>, userId?: string): void {
  const forget = () => pending.delete(change);
  pending.set(change, userId);
  const ended = change.then(forget, forget);
  void withTabLock(lockOf(userId), () => ended, 'shared');
}

/**
 * Waits for the guest's changes that are still on their way. Otherwise the server may find nothing to ask about, and delete the
 * guest before the first habit arrives.
 */
export async function guestChangesAnswered(guestId: string): Promise<void> {
  await Promise.allSettled([...pending].map(([change, userId]) => userId === guestId && change));
  await withTabLock(lockOf(guestId), async () => {});
}
