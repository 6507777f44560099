import {
  getActionFromState,
  getStateFromPath,
  type LinkingOptions,
  type ParamListBase,
} from '@react-navigation/native';

import { AppConfig } from '#/config/AppConfig';
import {
  IS_IOS,
  NavigationStack,
  type NavigationStackName,
  type ScreenName,
  Screens,
} from '#/constants/AppConstantsIndex';
import { resolveService } from '#/services/serviceLocator';

import { getActiveNavigationStack } from './activeNavigationStack';
import { addressOfState } from './addressOfState';

type LinkingConfig = NonNullable<LinkingOptions<ParamListBase>['config']>;
/** Paths of routes, nested as their navigators are; `initialRouteName` lies beneath what a link opens. */
interface PathTree {
  [routeName: string]: string | { initialRouteName?: ScreenName; screens: PathTree };
}
type LinkedState = ReturnType<typeof getStateFromPath>;

export const createPath = (name: ScreenName): string => name.toLowerCase();

const pathsOf = (...names: ScreenName[]): PathTree =>
  Object.fromEntries(names.map((name) => [name, createPath(name)]));

const TABS: PathTree = {
  [Screens.INTERNAL_TAB]: {
    initialRouteName: Screens.TODAY,
    screens: {
      ...pathsOf(Screens.TODAY, Screens.CALENDAR, Screens.PROFILE),
      [Screens.DISCOVER_SHARED_ELEMENTS_SCREEN]: IS_IOS
        ? { screens: pathsOf(Screens.DISCOVER) }
        : createPath(Screens.DISCOVER),
    },
  },
  ...pathsOf(Screens.ARTICLE_DETAIL),
};

const HOME: PathTree = IS_IOS
  ? { [Screens.SHARED_ELEMENT_STACK]: { initialRouteName: Screens.INTERNAL_TAB, screens: TABS } }
  : TABS;

const NESTED: readonly ScreenName[] = [
  Screens.ACTIVE_STACK,
  Screens.INTERNAL_TAB,
  Screens.TODAY,
  Screens.SHARED_ELEMENT_STACK,
  Screens.DISCOVER_SHARED_ELEMENTS_SCREEN,
  Screens.CALENDAR,
  Screens.PROFILE,
  Screens.ARTICLE_DETAIL,
  Screens.DISCOVER,
];
/** No link opens the developer menu. */
const FLAT = Object.values(Screens).filter(
  (name) => !NESTED.includes(name) && name !== Screens.DEVELOPER_MENU,
);

const treeOver = (firstRoute: ScreenName) => {
  const screens: PathTree = {
    [Screens.ACTIVE_STACK]: { initialRouteName: firstRoute, screens: { ...HOME, ...pathsOf(...FLAT) } },
  };
  return { screens } as LinkingConfig;
};

const TREES: Record<NavigationStackName, LinkingConfig> = {
  [NavigationStack.EXTERNAL_STACK]: treeOver(Screens.ONBOARDING_WELCOME),
  [NavigationStack.INTERNAL_STACK]: treeOver(IS_IOS ? Screens.SHARED_ELEMENT_STACK : Screens.INTERNAL_TAB),
};

/** With parameters of these names the library steers a navigator. From a link they are only texts, and break it. */
const STEERING_PARAMS = ['state', 'params', 'initial', 'pop', 'merge', 'path'];

function withoutSteering(params: object | undefined): object | undefined {
  return (
    params && Object.fromEntries(Object.entries(params).filter(([name]) => !STEERING_PARAMS.includes(name)))
  );
}

/** The linked route alone decides what the address bar shows, so its `path` is dropped. */
function cleaned(state: LinkedState): LinkedState {
  return (
    state && {
      ...state,
      routes: state.routes.map(({ path: _path, ...route }) => ({
        ...route,
        ...(route.state ? { state: cleaned(route.state) } : { params: withoutSteering(route.params) }),
      })),
    }
  );
}

/** Paths are read in any letter case. */
export const stateOfPath = (address: string): LinkedState =>
  cleaned(
    getStateFromPath(
      address.replace(/^[^?]*/, (path) => path.toLowerCase()),
      TREES[getActiveNavigationStack()],
    ),
  );

export const actionOfState = (state: NonNullable<LinkedState>) =>
  getActionFromState(state, TREES[getActiveNavigationStack()]);

/** Links that the deep-link service accepted, as the navigation container takes them. */
export function getLinkingConfig(): LinkingOptions<ParamListBase> {
  const service = resolveService('IDeepLinkService');
  return {
    prefixes: [AppConfig.fallbackUrl],
    enabled: true,
    getInitialURL: () => service.getInitialURL(),
    subscribe: (listener) => service.subscribe(listener),
    config: TREES[NavigationStack.INTERNAL_STACK],
    getStateFromPath: stateOfPath,
    getActionFromState: actionOfState,
    getPathFromState: addressOfState,
  };
}
