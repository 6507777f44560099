import { useHardwareBackButton, useLocalization, useLumetraToaster } from '@orlenta/lumetra';
import { ignoreDoublePress } from '@orlenta/platform';
import { useEffect, useLayoutEffect, useState } from 'react';
import { useStore } from 'zustand';

import { IS_IOS } from '#/constants/AppConstantsIndex';
import { ONBOARDING_TABS_DISPLAY_CONFIG, type OnboardingTabId } from '#/constants/onboarding';
import { useQelNavigation } from '#/hooks';
import { useService } from '#/services/serviceLocator';

import { prefetchTab } from './components/OnboardingTabs/prefetchTab';
import { getBackButtonTypeForTab } from './components/pageFrame';
import { generatePagerData } from './flow/initialState';
import { OnboardingFlow } from './flow/OnboardingFlow';

/** Connects the onboarding flow to navigation, the hardware back button and prefetching. */
export function useOnboardingScreen() {
  const navigation = useQelNavigation();
  const { showErrorMessage } = useLumetraToaster();
  const remoteConfig = useService('IRemoteConfigJsonGetter');
  const [config] = useState(() => remoteConfig.get('onboarding_config'));
  const [flow] = useState(
    () =>
      new OnboardingFlow({
        config,
        openScreen: navigation.navigate,
        leave: navigation.goBack,
        showErrorMessage,
      }),
  );
  const view = useStore(flow.view);
  const currentTabId = config.tabs[view.tabIndex]!.id;

  useEffect(() => flow.open(), [flow]);
  // The buttons and answers of the next page lie at the same places.
  useLayoutEffect(() => {
    if (view.isMoving) ignoreDoublePress();
  }, [view.isMoving]);

  const { languageTag } = useLocalization();
  const nextTabId = config.tabs[view.tabIndex + 1]?.id;
  useEffect(() => {
    if (nextTabId) prefetchTab(nextTabId, languageTag, config);
  }, [nextTabId, languageTag, config]);

  useHardwareBackButton(() => {
    if (!navigation.isFocused()) return false;
    const type = getBackButtonTypeForTab(currentTabId, config);
    if (type === 'back') void flow.back();
    if (type === 'skip') void flow.next(currentTabId);
    return true;
  });

  const isFirst = view.tabIndex === 0;
  useEffect(() => {
    if (IS_IOS) navigation.setOptions({ gestureEnabled: isFirst });
  }, [navigation, isFirst]);

  return {
    onboardingConfig: config,
    pagerData: generatePagerData(config),
    onboardingProgressBarEnabledTabsData: config.tabs
      .map(({ id }) => id)
      .filter((id) => ONBOARDING_TABS_DISPLAY_CONFIG[id].displayProgress),
    currentTabInfo: { tabIndex: view.tabIndex, tabId: currentTabId },
    leavingIndex: view.leavingIndex,
    direction: view.direction,
    isMoving: view.isMoving,
    onboardingState: view.onboardingState,
    isNextButtonLoading: view.isCompleting,
    hasCompletionFailed: view.hasCompletionFailed,
    isNextButtonDisabled: !flow.isTabDataValid(currentTabId, view.onboardingState[currentTabId]),
    getOnboardingState: flow.getOnboardingState,
    onChange: flow.answer,
    onNextPress: () => void flow.next(currentTabId),
    /** Ignored unless the page that asks is the current one. */
    onTabNextPress: (tabId: OnboardingTabId) => void flow.next(tabId),
    onBackPress: () => void flow.back(),
    onPagerAnimationFinished: flow.publishPageFocused,
  };
}
