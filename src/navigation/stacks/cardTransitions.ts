import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';

import { IS_ANDROID, IS_IOS } from '#/constants/AppConstantsIndex';

export const CardTransitions = {
  verticalSlide: TransitionPresets.ModalSlideFromBottomIOS,
  revealFromBottom: TransitionPresets.RevealFromBottomAndroid,
  bottomSheet: TransitionPresets.BottomSheetAndroid,
  horizontalPush: TransitionPresets.SlideFromRightIOS,
  badge: TransitionPresets.ModalFadeTransition,
} satisfies Record<string, StackNavigationOptions>;

/** The platform's default transition. Set explicitly, because React Navigation disables animations in browsers. */
export const SYSTEM_TRANSITION: StackNavigationOptions = {
  animation: 'default',
  ...(IS_IOS && TransitionPresets.SlideFromRightIOS),
};

/** A sheet over the screens below. */
export const MODAL_PRESENTATION_OPTIONS: StackNavigationOptions = {
  presentation: 'modal',
  headerShown: false,
  animation: 'default',
  gestureEnabled: true,
  ...TransitionPresets.ModalPresentationIOS,
  detachPreviousScreen: IS_ANDROID,
};
