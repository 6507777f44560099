import { SCREEN_HEIGHT } from '@orlenta/lumetra';
import { LottieAnimation, type LottieAnimationRef } from '@orlenta/platform';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import { IS_SMALL_SCREEN } from '#/constants/AppConstantsIndex';

import { BREATHING_PHASES, type BreathingPhase } from './breathingPhases';

const ANIMATIONS = {
  'breath-in': AppAnimations.breathInhaleAnimation,
  hold: AppAnimations.breathHoldAnimation,
  'breath-out': AppAnimations.breathExhaleAnimation,
};

function Pose({ phase, isShown }: { phase: BreathingPhase; isShown: boolean }) {
  const player = useRef<LottieAnimationRef>(null);
  useEffect(() => player.current?.[isShown ? 'play' : 'reset'](), [isShown]);
  return (
    <View style={[styles.pose, !isShown && styles.hidden]}>
      <LottieAnimation ref={player} loop source={ANIMATIONS[phase]} style={styles.animation} />
    </View>
  );
}

/** All three poses stay mounted, so that the mascot does not vanish while the next one loads. */
export const BreathingMascot = ({ phase }: { phase: BreathingPhase }) =>
  BREATHING_PHASES.map((own) => <Pose key={own} phase={own} isShown={own === phase} />);

/** On a small screen the full size would reach into the countdown ring. */
const SIDE = SCREEN_HEIGHT * (IS_SMALL_SCREEN ? 0.42 : 0.46);

const styles = StyleSheet.create({
  pose: { position: 'absolute', bottom: -1, zIndex: 2, pointerEvents: 'none' },
  hidden: { opacity: 0 },
  animation: { width: SIDE, height: SIDE },
});
