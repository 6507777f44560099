import { type ParamListBase, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';

import type { ScreenName } from '#/constants/AppConstantsIndex';
import { navigate } from '#/navigation/NavigationFunctions';
import type { OpenRoute, RouteParams } from '#/navigation/RouteParams';

/**
 * The navigator that holds the calling screen. Its `navigate` reaches the routes of all other navigators too, and its
 * `goBack` does nothing unless the screen is focused.
 */
export type QelNavigation = Omit<StackNavigationProp<ParamListBase>, 'navigate' | 'replace' | 'push'> & {
  navigate: OpenRoute;
  replace: OpenRoute;
  push: OpenRoute;
};

export function useQelNavigation(): QelNavigation {
  const navigation = useNavigation() as unknown as QelNavigation;
  // A closing screen stays mounted during its transition, and going back from it would close the screen beneath.
  const goBack = () => {
    if (navigation.isFocused()) navigation.goBack();
  };
  return { ...navigation, navigate, goBack };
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
