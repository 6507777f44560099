const pending = new Set<Promise<unknown>>();

/** For a change of what a guest can take along into an account. */
export function noteGuestChange(change: Promise<unknown>): void {
  const forget = () => pending.delete(change);
  pending.add(change);
  change.then(forget, forget);
}

/**
 * Waits for the guest's changes that are still on their way. Otherwise the server may find nothing to ask about, and delete the
 * guest before the first habit arrives.
 */
export const guestChangesAnswered = () => Promise.allSettled(pending);
