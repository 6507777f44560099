import {
  CommonActions,
  type NavigationAction,
  type NavigationState,
  StackActions,
} from '@react-navigation/native';

import { type ScreenName, Screens } from '#/constants/AppConstantsIndex';

import { LOGGING_STEPS } from './RouteParams';

const { ACTIVE_STACK, SHARED_ELEMENT_STACK, INTERNAL_TAB, DISCOVER } = Screens;
const DISCOVER_TAB = Screens.DISCOVER_SHARED_ELEMENTS_SCREEN;

/** The routes from the root stack down to the given one. */
function pathTo(name: ScreenName, isIos: boolean): ScreenName[] {
  const home = isIos ? [ACTIVE_STACK, SHARED_ELEMENT_STACK] : [ACTIVE_STACK];
  switch (name) {
    case ACTIVE_STACK:
    case Screens.DEVELOPER_MENU:
      return [name];
    case SHARED_ELEMENT_STACK:
      return isIos ? home : [...home, INTERNAL_TAB];
    case INTERNAL_TAB:
    case Screens.ARTICLE_DETAIL:
    case Screens.DISCOVER_CATEGORY_DETAIL_LIST_SCREEN:
      return [...home, name];
    case Screens.TODAY:
    case Screens.CALENDAR:
    case Screens.PROFILE:
      return [...home, INTERNAL_TAB, name];
    case DISCOVER_TAB:
    case DISCOVER:
      return [...home, INTERNAL_TAB, DISCOVER_TAB, ...(isIos ? [DISCOVER] : [])];
    default:
      return LOGGING_STEPS.some((step) => step === name)
        ? [ACTIVE_STACK, Screens.LOGGING_STACK, name]
        : [ACTIVE_STACK, name];
  }
}

/** The parameters that open a path inside navigators that are not mounted yet. */
const nestedParams = (path: ScreenName[], params?: object): object | undefined =>
  path.reduceRight((inner, screen) => ({ screen, params: inner, pop: true }), params);

/**
 * The actions that bring a route to the front, one for each navigator on the way to it. A route that is open already
 * is returned to, and keeps its parameters unless new ones are given. No actions when the active stack lacks the route.
 */
export function navigateActions(
  root: NavigationState,
  name: ScreenName,
  params: object | undefined,
  isIos: boolean,
): NavigationAction[] {
  const path = pathTo(name, isIos);
  const actions: NavigationAction[] = [];
  let state = root;
  for (const [depth, step] of path.entries()) {
    if (!state.routeNames.includes(step)) return [];
    const rest = path.slice(depth + 1);
    const inner = state.routes.findLast((route) => route.name === step)?.state as NavigationState | undefined;
    const isLastMounted = rest.length === 0 || !inner?.key;
    const stepParams = isLastMounted ? nestedParams(rest, params) : undefined;
    if (stepParams || state.routes[state.index]?.name !== step) {
      const action = CommonActions.navigate(step, stepParams, { pop: true, merge: !stepParams });
      actions.push({ ...action, target: state.key });
    }
    if (isLastMounted) break;
    state = inner;
  }
  return actions;
}

interface OpenedRoute {
  state: NavigationState;
  route: NavigationState['routes'][number];
}

/** The routes from the root down to the one with this key, or to the one whose navigator has it. */
function pathToKey(state: NavigationState, key: string): OpenedRoute[] {
  for (const route of state.routes) {
    const inner = route.state?.key ? (route.state as NavigationState) : undefined;
    if (route.key === key || inner?.key === key) return [{ state, route }];
    const deeper = inner ? pathToKey(inner, key) : [];
    if (deeper.length > 0) return [{ state, route }, ...deeper];
  }
  return [];
}

/**
 * The action that removes the route with this key, or the nested navigator with this key, also from beneath other
 * routes. The first route of a nested stack takes the stack with it. None for a route that has gone, or that is the
 * first of all.
 */
export function closeAction(root: NavigationState, key: string): NavigationAction | undefined {
  const closing = pathToKey(root, key).findLast(
    ({ state, route }) => state.type === 'stack' && state.routes[0] !== route,
  );
  return closing && { ...StackActions.pop(), source: closing.route.key, target: closing.state.key };
}
