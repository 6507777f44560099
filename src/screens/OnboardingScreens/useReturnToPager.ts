import { useFullDisableGoBack } from '@orlenta/lumetra';

import { NavigationStack } from '#/constants/AppConstantsIndex';
import { getActiveNavigationStack, useQelNavigation } from '#/hooks';

/** For a screen over the pager that only its own buttons may close. */
export function useReturnToPager() {
  const navigation = useQelNavigation();
  useFullDisableGoBack();
  return {
    /** False once the screen is closing: a second press must not count. */
    isOpen: navigation.isOpen,
    goBack() {
      if (getActiveNavigationStack() === NavigationStack.EXTERNAL_STACK) navigation.goBack();
    },
  };
}
