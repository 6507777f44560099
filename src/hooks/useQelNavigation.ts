import { type ParamListBase, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';

import type { ScreenName } from '#/constants/AppConstantsIndex';

type OpenRoute = (name: ScreenName, params?: object) => void;

/** The navigator that holds the calling screen. */
export type QelNavigation = Omit<StackNavigationProp<ParamListBase>, 'navigate' | 'replace' | 'push'> & {
  navigate: OpenRoute;
  replace: OpenRoute;
  push: OpenRoute;
};

export const useQelNavigation = () => useNavigation() as unknown as QelNavigation;

/**
 * The calling screen's own route. Its params may come from a link: any of them may be missing, and what is
 * there may be any text (see `textParam`).
 */
export const useQelRoute = <Params extends object = Record<string, unknown>>() =>
  useRoute() as unknown as Omit<RouteProp<ParamListBase>, 'name' | 'params'> & {
    name: ScreenName;
    params?: Partial<Params>;
  };
