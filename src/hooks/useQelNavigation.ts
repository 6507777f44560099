import {
  NavigationRouteContext,
  type ParamListBase,
  type RouteProp,
  StackActions,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useContext } from 'react';

import type { ScreenName } from '#/constants/AppConstantsIndex';
import { closeRoute, navigate } from '#/navigation/NavigationFunctions';
import type { OpenRoute, RouteParams } from '#/navigation/RouteParams';

/**
 * The navigator that holds the calling screen. Its `navigate` reaches the routes of all other navigators too. A screen
 * that has finished its work may be covered by another one, which a link or a new badge has opened. So `goBack`,
 * `closeFlow` and `replace` change the calling screen itself, wherever it lies, and do nothing once it has closed.
 */
export type QelNavigation = Omit<StackNavigationProp<ParamListBase>, 'navigate' | 'replace' | 'push'> & {
  navigate: OpenRoute;
  replace: OpenRoute;
  push: OpenRoute;
  /** Closes the nested stack that holds the screen, with all its steps. */
  closeFlow: () => void;
  /** False once the screen has closed, although it stays mounted during its transition. */
  isOpen: () => boolean;
};

export function useQelNavigation(): QelNavigation {
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  const key = useContext(NavigationRouteContext)?.key ?? '';
  const isOpen = () => navigation.getState().routes.some((route) => route.key === key);
  return {
    ...navigation,
    navigate,
    push: navigation.push as OpenRoute,
    replace: (name: ScreenName, params?: object) => {
      const action = {
        ...StackActions.replace(name, params),
        source: key,
        target: navigation.getState().key,
      };
      if (isOpen()) navigation.dispatch(action);
    },
    goBack: () => {
      // A tab is not closed; its navigator goes back to the previous tab.
      if (!closeRoute(key) && navigation.isFocused()) navigation.goBack();
    },
    closeFlow: () => void closeRoute(navigation.getState().key),
    isOpen,
  };
}

/**
 * The calling screen's own route. Its params may come from a link: any of them may be missing, and what is
 * there may be any text (see `textParam`).
 *
 * @example
 * const { params } = useQelRoute<'EDIT_HABIT'>();
 */
export const useQelRoute = <Name extends keyof RouteParams = never>() =>
  useRoute() as unknown as Omit<RouteProp<ParamListBase>, 'name' | 'params'> & {
    name: ScreenName;
    params?: Partial<RouteParams[Name]>;
  };
