import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { Screens } from '#/constants/AppConstantsIndex';

import { useQelNavigation } from './useQelNavigation';

/** Leaves a screen that has nothing to show, such as one that a link opened without its parameters. */
export function useGoBackIf(hasNothingToShow: boolean): void {
  const navigation = useQelNavigation();
  const isFocused = useIsFocused();
  const leave = useEffectEvent(() =>
    navigation.canGoBack() ? navigation.goBack() : navigation.navigate(Screens.TODAY),
  );
  useEffect(() => {
    if (hasNothingToShow && isFocused) leave();
  }, [hasNothingToShow, isFocused]);
}
