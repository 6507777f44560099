import { expect, it } from 'vitest';

import { LatestGuard } from './LatestGuard';

it('tells whether anything has started since', () => {
  const guard = new LatestGuard();
  const beforeAll = guard.watch();
  const isFirstLatest = guard.start();
  const duringFirst = guard.watch();
  expect([beforeAll(), isFirstLatest(), duringFirst()]).toEqual([false, true, true]);
  const isSecondLatest = guard.start();
  expect([isFirstLatest(), duringFirst(), isSecondLatest()]).toEqual([false, false, true]);
});

it('accepts the responses of reloads until that of a later request for the same data has come', () => {
  const guard = new LatestGuard();
  const [first, second, third] = ['monday', 'monday', 'monday'].map((day) => guard.startReload(day));
  const tuesday = guard.startReload('tuesday');
  expect([tuesday(), second!(), first!(), third!()]).toEqual([true, true, false, true]);
});
