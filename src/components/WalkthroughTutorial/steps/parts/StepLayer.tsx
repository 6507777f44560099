import { useModalInput } from '@orlenta/lumetra';
import { type ReactNode, type RefObject, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';

import { useWalkthroughTutorial } from '../../useWalkthroughTutorial';

interface StepLayerProps {
  title: string;
  /** A view of the app that holds the keyboard focus in place of the step. */
  focusRef?: RefObject<View | null>;
  children: ReactNode;
}

/** The dialog that a step draws in. It holds the keyboard focus; Escape ends the tour. */
export function StepLayer({ title, focusRef, children }: StepLayerProps) {
  const { finishTutorial } = useWalkthroughTutorial();
  const dialog = useRef<View>(null);
  useModalInput(focusRef ?? dialog, true, () => finishTutorial());
  return (
    <Animated.View pointerEvents="box-none" exiting={FadeOut.duration(200)} style={StyleSheet.absoluteFill}>
      <View
        ref={dialog}
        role="dialog"
        aria-label={title}
        aria-modal={!focusRef}
        tabIndex={-1}
        pointerEvents="box-none"
        style={styles.dialog}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ dialog: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 } });
