import {
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';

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
  if (!navigationRef.current) return;
  if (!navigationRef.isReady()) {
    // The first screen's effects run before the container is ready.
    const stopWaiting = navigationRef.addListener('ready', () => {
      stopWaiting();
      navigate(name, params);
    });
    return;
  }
  const root = navigationRef.getRootState();
  if (root) navigateActions(root, name, params, IS_IOS).forEach((action) => navigationRef.dispatch(action));
};

// The ref's own `getCurrentRoute` logs an error until the container has mounted.
const currentRoute = () => navigationRef.current?.getCurrentRoute();

/** The key of the screen that covers the others. The tabs count as one, because their bar stays when they change. */
export function getCoveringRouteKey(): string | undefined {
  let key: string | undefined;
  let state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  while (state?.type === 'stack') {
    const route = state.routes[state.index];
    key = route?.key;
    state = route?.state as NavigationState | undefined;
  }
  return key;
}

const closedBeneathOthers = new Set<string>();

/** Closes the route or the nested navigator with this key, wherever it lies. Returns whether there was one to close. */
export function closeRoute(key: string): boolean {
  const root = navigationRef.isReady() && navigationRef.getRootState();
  const action = root && closeAction(root, key);
  if (!action) return false;
  const front = currentRoute();
  navigationRef.dispatch(action);
  if (front?.key === currentRoute()?.key) closedBeneathOthers.add(key);
  return true;
}

/** A browser's history still has the steps of a flow that closed beneath another screen, so Back can reopen them. */
export const closeReopenedRoutes = (): void => closedBeneathOthers.forEach(closeRoute);

/** The focused route at the deepest level, or an empty string. */
export function getCurrentRouteName(): string {
  return currentRoute()?.name ?? '';
}

/** @public */
export function getCurrentRouteParams(): object | undefined {
  return currentRoute()?.params;
}
