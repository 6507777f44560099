import { container } from 'tsyringe';
import { beforeEach, expect, it, vi } from 'vitest';

import { renderHook } from '#/testing/renderHook';

import { type FailureCause, useFailureMessage } from './useFailureMessage';

const shown = vi.hoisted(() => [] as string[]);
vi.mock('@orlenta/lumetra', async (original) => ({
  ...(await original<object>()),
  useLumetraToaster: () => ({
    showErrorMessage: (message: string) => shown.push(message),
    show: ({ message }: { message: string }) => shown.push(message),
  }),
}));

beforeEach(() => {
  vi.useFakeTimers({ now: vi.getRealSystemTime() + 60_000 * ++minutes });
  shown.length = 0;
  container.registerInstance('ILocalizationService', { localize: () => 'general text' });
});
let minutes = 0;

it.each<[FailureCause[], number]>([
  [['press', 'press'], 2],
  [['load', 'load', 'load'], 1],
  [['press', 'load'], 1],
  [['load', 'press'], 2],
])('after %j within seconds there are %i messages', async (causes, count) => {
  const { result } = await renderHook(useFailureMessage, undefined);
  causes.forEach((cause) => result.current(undefined, cause));
  expect(shown).toEqual(Array(count).fill('general text'));
});
