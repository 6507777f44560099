import { expect, it } from 'vitest';

import { guestChangesAnswered, noteGuestChange } from './guestChanges';

it("waits for the guest's own changes, and not for those of a former user", async () => {
  let isAnswered = false;
  noteGuestChange(new Promise(() => {}), 'member');
  noteGuestChange(
    Promise.resolve().then(() => (isAnswered = true)),
    'guest',
  );
  await guestChangesAnswered('guest');
  expect(isAnswered).toBe(true);
});
