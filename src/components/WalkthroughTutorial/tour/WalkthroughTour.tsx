import { useModalInput } from '@orlenta/lumetra';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import Svg, { Path, Rect } from 'react-native-svg';
import { useStore } from 'zustand';

import { useTypedLumetraTheme } from '#/hooks';

import type { WalkthroughEngine } from '../WalkthroughEngine';
import { WalkthroughTutorialStepId as StepId } from '../WalkthroughTutorialStepId';
import { runTour } from './runTour';

interface WalkthroughTourProps {
  engine: WalkthroughEngine;
  /** Runs the steps of `runTour`. Otherwise the caller of `startTutorial` chooses the steps. */
  isFirstRunTour: boolean;
}

/** The overlay with the current step. */
export function WalkthroughTour({ engine, isFirstRunTour }: WalkthroughTourProps) {
  const fill = useTypedLumetraTheme().themeValueProvider.getColor('globalUiCoolGray800');
  const step = useStore(engine.state, (state) => state.step);
  const layer = useRef<View>(null);
  useModalInput(layer, step !== undefined, () => engine.finishTutorial());
  useEffect(() => {
    if (!isFirstRunTour) return;
    const mounted = new AbortController();
    void runTour(engine, mounted.signal);
    return () => mounted.abort();
  }, [engine, isFirstRunTour]);
  if (!step) return null;

  const isDimmed = step.stepId !== StepId.IDLE_STEP_WITHOUT_OVERLAY && !step.useTransparentOverlay;
  return (
    <View
      ref={layer}
      testID="walkthrough"
      tabIndex={-1}
      collapsable={false}
      pointerEvents={step.clickThroughHighlight ? 'box-none' : 'auto'}
      style={styles.layer}
    >
      {isDimmed && (
        <Animated.View
          aria-hidden
          pointerEvents="none"
          entering={FadeIn.duration(300)}
          exiting={FadeOut.duration(200)}
          style={StyleSheet.absoluteFill}
        >
          <View style={styles.dimming}>
            <Svg width="100%" height="100%">
              {step.clipPath ? (
                <Path testID="walkthroughCutOut" d={step.clipPath} fillRule="evenodd" fill={fill} />
              ) : (
                <Rect width="100%" height="100%" fill={fill} />
              )}
            </Svg>
          </View>
        </Animated.View>
      )}
      {step.StepComponent}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', outlineStyle: 'solid', outlineWidth: 0 },
  // In browsers `backfaceVisibility` gives it a layer of its own. Otherwise Chromium repaints it under the swinging
  // card at every frame, and leaves darker patches behind.
  dimming: { flex: 1, opacity: 0.48, backfaceVisibility: 'hidden' },
});
