import { CommonActions, createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

import type { ScreenName } from '#/constants/AppConstantsIndex';

/** The road to the navigation for code that is not a screen; empty until the container has mounted. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/**
 * Opens a route of the root stack or of any navigator below it. Before the container exists, nothing happens.
 *
 * @example
 * navigate('LOGGING_STACK', { screen: 'HABIT_SELECTION' });
 */
export function navigate(name: ScreenName, params?: object): void {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params));
}

/** The focused route at the deepest level, or an empty text. */
export function getCurrentRouteName(): string {
  return navigationRef.getCurrentRoute()?.name ?? '';
}

export function getCurrentRouteParams(): object | undefined {
  return navigationRef.getCurrentRoute()?.params;
}
