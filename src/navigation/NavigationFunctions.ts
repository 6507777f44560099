import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

import { IS_IOS, type ScreenName } from '#/constants/AppConstantsIndex';

import { closeAction, navigateActions } from './navigateActions';
import type { OpenRoute } from './RouteParams';

/** The navigation ref, for code outside components. Empty until the container has mounted. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/**
 * Opens any route of the active stack from anywhere, or returns to it when it is open already. Before the container
 * exists, nothing happens.
 *
 * @example
 * navigate(Screens.EDIT_HABIT, { habitId });
 */
export const navigate: OpenRoute = (name: ScreenName, params?: object) => {
  const root = navigationRef.isReady() && navigationRef.getRootState();
  if (root) navigateActions(root, name, params, IS_IOS).forEach((action) => navigationRef.dispatch(action));
};

/** Closes the route or the nested navigator with this key, wherever it lies. Returns whether there was one to close. */
export function closeRoute(key: string): boolean {
  const root = navigationRef.isReady() && navigationRef.getRootState();
  const action = root && closeAction(root, key);
  if (action) navigationRef.dispatch(action);
  return Boolean(action);
}

// The ref's own `getCurrentRoute` logs an error until the container has mounted.
const currentRoute = () => navigationRef.current?.getCurrentRoute();

/** The focused route at the deepest level, or an empty string. */
export function getCurrentRouteName(): string {
  return currentRoute()?.name ?? '';
}

/** @public */
export function getCurrentRouteParams(): object | undefined {
  return currentRoute()?.params;
}
