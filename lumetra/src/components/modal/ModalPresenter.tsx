import { KeyboardSpacer } from '@orlenta/platform';
import { useContext, useId, useRef, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type ColorValue, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useHardwareBackButton } from '../../hooks';
import { hiddenOnPhones } from '../../primitives/hiddenOnPhones';
import { useDragSurface } from '../drag/useDragSurface';
import { IsPortalCovered } from '../portal/LumetraPortalHost';
import { ModalTitleId } from './ModalTitle';
import { useModalInput } from './useModalInput';
import { useModalMotion, type ModalMotion } from './useModalMotion';
import { useModalSwipe, type SwipeDirection } from './useModalSwipe';
import { useSwipeBesideScrolling } from './useSwipeBesideScrolling';

export interface ModalPresenterProps extends ModalMotion {
  /** Directions in which a swipe dismisses the modal. */
  swipeDirections: readonly SwipeDirection[];
  backdropColor: ColorValue;
  onSwiped: () => void;
  onBackdropPress: () => void;
  /** The back button or Escape. */
  onDismiss: () => void;
  /** Padding around a card. */
  style?: ViewStyle;
  testID?: string;
  children?: ReactNode;
}

function BackButton({ onPress }: { onPress: () => void }) {
  useHardwareBackButton(() => {
    onPress();
    return true;
  });
  return null;
}

/** Renders a modal over its parent view and runs its entry and exit animations. */
export function ModalPresenter(props: ModalPresenterProps) {
  const { isVisible, position, swipeDirections, backdropColor, onDismiss, style, testID, children } = props;
  const modal = useRef<View>(null);
  const content = useRef<View>(null);
  const titleId = useId();
  const isCovered = useContext(IsPortalCovered);
  const { top } = useSafeAreaInsets();
  const { contentStyle, backdropStyle, onLayout, drag } = useModalMotion(props);
  const swipe = useModalSwipe(swipeDirections, drag, props.onSwiped);
  useModalInput(modal, isVisible, onDismiss);
  useSwipeBesideScrolling(content, swipeDirections);
  useDragSurface(content);

  return (
    <View
      ref={modal}
      testID={testID}
      role="dialog"
      {...hiddenOnPhones(isCovered)}
      aria-modal={!isCovered}
      aria-labelledby={titleId}
      accessibilityViewIsModal={!isCovered}
      onAccessibilityEscape={onDismiss}
      tabIndex={-1}
      style={[
        styles.modal,
        { paddingTop: top },
        position === 'center' ? styles.center : styles.bottom,
        style,
      ]}
    >
      {isVisible && <BackButton onPress={onDismiss} />}
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: backdropColor }, backdropStyle]} />
      {/* While the modal closes, a second press must not reach what lies beneath. */}
      <Pressable
        accessible={false}
        aria-hidden
        tabIndex={-1}
        disabled={!isVisible}
        onPress={props.onBackdropPress}
        style={StyleSheet.absoluteFill}
      />
      <GestureDetector gesture={swipe}>
        <Animated.View onLayout={onLayout} style={[styles.content, contentStyle]}>
          {/* A closing modal takes no presses, so that a double tap does not run a button's action twice. */}
          <View ref={content} style={[styles.content, !isVisible && styles.closing]}>
            <ModalTitleId.Provider value={titleId}>{children}</ModalTitleId.Provider>
          </View>
        </Animated.View>
      </GestureDetector>
      <KeyboardSpacer />
    </View>
  );
}

const styles = StyleSheet.create({
  modal: { ...StyleSheet.absoluteFill, overflow: 'hidden', outlineStyle: 'solid', outlineWidth: 0 },
  center: { justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  content: { flexShrink: 1 },
  closing: { pointerEvents: 'none' },
});
