import { expect, it, vi } from 'vitest';

import { Screens } from '#/constants/AppConstantsIndex';

import { getCurrentRouteName, getCurrentRouteParams, navigate } from './NavigationFunctions';

it('has no route and logs no error before the container has mounted, as when a sign-in is restored', () => {
  const logError = vi.spyOn(console, 'error');
  navigate(Screens.SETTINGS);
  expect([getCurrentRouteName(), getCurrentRouteParams()]).toEqual(['', undefined]);
  expect(logError).not.toHaveBeenCalled();
});
