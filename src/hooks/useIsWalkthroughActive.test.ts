import { container } from 'tsyringe';
import { act } from 'react';
import { expect, it, vi } from 'vitest';

import { renderHook } from '#/testing/renderHook';

import { useIsWalkthroughActive } from './useIsWalkthroughActive';

const app = vi.hoisted(() => ({ comeToFront: () => {} }));
vi.mock('@orlenta/platform', async (original) => ({
  ...(await original<object>()),
  onAppStateChange: (listener: () => void) => {
    app.comeToFront = listener;
    return () => {};
  },
}));

it('ends once the tour was taken in another tab of the browser', async () => {
  const getIsWalkthroughActive = vi.fn(() => true);
  container.registerInstance('IWalkthroughTutorialService', { getIsWalkthroughActive });
  const { result } = await renderHook(useIsWalkthroughActive, undefined);
  expect(result.current).toBe(true);
  getIsWalkthroughActive.mockReturnValue(false);
  await act(async () => app.comeToFront());
  expect(result.current).toBe(false);
});
