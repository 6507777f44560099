import { LumetraPubSub, LumetraStatusBar, useFullDisableGoBack } from '@orlenta/lumetra';
import { useEffect } from 'react';

import { Screens } from '#/constants/AppConstantsIndex';
import { useQelNavigation } from '#/hooks';
import { OnboardingScreenClosedPubSubData } from '#/messages';
import { useAppStore } from '#/stores';

import { withOnboardingScreenClosedPubSubData } from '../withOnboardingScreenClosedPubSubData';
import { CreatingPlan } from './CreatingPlan';

function CreatePlanScreen() {
  const navigation = useQelNavigation();
  useFullDisableGoBack();
  useEffect(() => useAppStore.setState({ shouldShowCreatePlanScreen: false }), []);
  return (
    <>
      <LumetraStatusBar />
      <CreatingPlan
        onComplete={() => {
          // Published early, so that the page below starts its animations during the closing transition.
          LumetraPubSub.publish(new OnboardingScreenClosedPubSubData(Screens.ONBOARDING_CREATE_PLAN));
          navigation.goBack();
        }}
      />
    </>
  );
}

export default withOnboardingScreenClosedPubSubData(CreatePlanScreen, Screens.ONBOARDING_CREATE_PLAN);
