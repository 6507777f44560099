import { expect, it } from 'vitest';

import { ModalHandle } from './ModalHandle';

it.each<[string, (handle: ModalHandle, unmount: () => void) => void]>([
  ['the modal has gone', (_, unmount) => unmount()],
  ['it is shown again before it has gone', (handle) => handle.show()],
])('keeps everybody who hides a modal waiting until %s', async (_, end) => {
  const handle = new ModalHandle(() => {});
  handle.show();
  const unmount = handle.onMount();
  const ended: string[] = [];
  for (const caller of ['first', 'second']) void handle.hide().then(() => ended.push(caller));
  await Promise.resolve();
  expect(ended).toEqual([]);
  end(handle, unmount);
  await Promise.resolve();
  expect(ended).toEqual(['first', 'second']);
});
