import { useLocalization, useLumetraToaster } from '@orlenta/lumetra';
import { openLink, requestStoreReview } from '@orlenta/platform';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';

import { config, rateUsModalRef } from '#/components/RateUsModal';
import { Events } from '#/constants/events';
import { logEvent } from '#/services/events/logEvent';
import { resolveService, useService } from '#/services/serviceLocator';
import { useAppStore } from '#/stores';

import { useReturnToPager } from '../useReturnToPager';

function onSuccess(): void {
  rateUsModalRef.current?.hide();
  const storage = resolveService('IDeviceStorage');
  const entry = storage.getItem('RateUsEntry');
  if (entry?.hasSeenNativeRatingModal) return;
  // Android does not tell whether its in-app review was shown. A phone without the store cannot open the link.
  if (Platform.OS === 'android') openLink(`market://details?id=${config.GooglePackageName}`).catch(() => {});
  storage.setItem('RateUsEntry', {
    hasSeenNativeRatingModal: true,
    hasSeenAfterFirstHabitCreation: entry?.hasSeenAfterFirstHabitCreation === true,
  });
}

function useRateButtonTitle(): string {
  const { localize, languageTag } = useLocalization();
  const remoteConfig = useService('IRemoteConfigJsonGetter');
  const { isEnabled, onboardingRateUsScreenButtonKey: key } = remoteConfig.get('rate_us_config');
  const remoteTitle = isEnabled && key && remoteConfig.get('localizations_config')[languageTag]?.[key];
  return remoteTitle || localize('rateUsModal_rateUsButton_text');
}

export function useOnboardingRateUsScreen() {
  const { localize } = useLocalization();
  const { showErrorMessage } = useLumetraToaster();
  const { isOpen, goBack } = useReturnToPager();
  const [isRating, setIsRating] = useState(false);

  useEffect(() => {
    logEvent(Events.RATE_US_SCREEN_DISPLAYED);
    useAppStore.setState({ shouldShowRateUsScreen: false });
  }, []);

  const answer = (result: 'yes' | 'no') => {
    if (!isOpen()) return;
    logEvent(Events.RATE_US_SCREEN_ANSWERED, { result });
    goBack();
  };

  return {
    rateButtonTitle: useRateButtonTitle(),
    isRating,
    async onRateButtonPress() {
      setIsRating(true);
      const hasReviewed = await requestStoreReview({ ...config, openAppStoreIfInAppFails: false });
      // "Maybe later" may have closed the screen by now, and then no store may open.
      if (!isOpen()) return;
      const isSuccessful = hasReviewed || (await requestStoreReview({ ...config, preferInApp: false }));
      setIsRating(false);
      if (!isOpen()) return;
      if (!isSuccessful) return showErrorMessage(localize('store_notAvailable'));
      onSuccess();
      answer('yes');
    },
    onSkipPress: () => answer('no'),
  };
}
