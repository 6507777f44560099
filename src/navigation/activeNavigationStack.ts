import { NavigationStack, type NavigationStackName } from '#/constants/AppConstantsIndex';
import { useAppStore, useAuthenticationStore, useUserStore } from '#/stores';

interface ActiveStackInputs {
  isAuthenticated?: boolean;
  onboardingCompleted?: boolean;
  shouldShowOnboardingNotificationScreen?: boolean;
}

const inputsFromStores = (): ActiveStackInputs => ({
  isAuthenticated: useAuthenticationStore.getState().isAuthenticated,
  onboardingCompleted: useUserStore.getState().userSummary?.onboardingCompleted,
  shouldShowOnboardingNotificationScreen: useAppStore.getState().shouldShowOnboardingNotificationScreen,
});

/** Which of the two stacks is active. Derived each time, never stored. */
export function getActiveNavigationStack(inputs = inputsFromStores()): NavigationStackName {
  const isSetUp = inputs.isAuthenticated === true && inputs.onboardingCompleted === true;
  return isSetUp && !inputs.shouldShowOnboardingNotificationScreen
    ? NavigationStack.INTERNAL_STACK
    : NavigationStack.EXTERNAL_STACK;
}

export function useActiveNavigationStack(): NavigationStackName {
  return getActiveNavigationStack({
    isAuthenticated: useAuthenticationStore((state) => state.isAuthenticated),
    onboardingCompleted: useUserStore((state) => state.userSummary?.onboardingCompleted),
    shouldShowOnboardingNotificationScreen: useAppStore(
      (state) => state.shouldShowOnboardingNotificationScreen,
    ),
  });
}
