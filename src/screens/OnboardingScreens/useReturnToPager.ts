import { useFullDisableGoBack } from '@orlenta/lumetra';

import { NavigationStack } from '#/constants/AppConstantsIndex';
import { getActiveNavigationStack, useQelNavigation } from '#/hooks';

/** For a screen over the pager that only its own buttons may close. */
export function useReturnToPager() {
  const navigation = useQelNavigation();
  useFullDisableGoBack();
  return {
    /** False once the screen is on its way out: a second press or a late answer must not close the pager too. */
    isOpen: () => navigation.isFocused(),
    goBack() {
      if (getActiveNavigationStack() === NavigationStack.EXTERNAL_STACK) navigation.goBack();
    },
  };
}
