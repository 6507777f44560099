import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';

import { IS_ANDROID, IS_IOS } from '#/constants/AppConstantsIndex';

export const CardTransitions = {
  verticalSlide: TransitionPresets.ModalSlideFromBottomIOS,
  revealFromBottom: TransitionPresets.RevealFromBottomAndroid,
  bottomSheet: TransitionPresets.BottomSheetAndroid,
  horizontalPush: TransitionPresets.SlideFromRightIOS,
  badge: TransitionPresets.ModalFadeTransition,
} satisfies Record<string, StackNavigationOptions>;

/** The system's own way of changing screens. The library leaves a browser without any, so it is asked for. */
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
