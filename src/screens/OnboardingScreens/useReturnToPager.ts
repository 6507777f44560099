import { useFullDisableGoBack } from '@orlenta/lumetra';

import { NavigationStack } from '#/constants/AppConstantsIndex';
import { getActiveNavigationStack, useQelNavigation } from '#/hooks';

/** For a screen over the pager that only its own buttons may close. */
export function useReturnToPager() {
  const navigation = useQelNavigation();
  useFullDisableGoBack();
  return {
    /** False once the screen is closing: a second press or a late result must not close the pager too. */
    isOpen: () => navigation.isFocused(),
    goBack() {
      if (getActiveNavigationStack() === NavigationStack.EXTERNAL_STACK) navigation.goBack();
    },
  };
}
