import { LumetraEmojiIcon, LumetraEmojis, scaleWidth, SCREEN_WIDTH } from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { useEffect, useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedProps,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { Defs, LinearGradient, Path, Stop, Svg } from 'react-native-svg';
import { scheduleOnRN } from 'react-native-worklets';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import SnowFlake from '#/assets/illustrations/SnowFlake';
import { mirroredInRtl } from '#/components/mirroredInRtl';

import { type DayCounts, successRate } from './dayResult';

const STROKE_WIDTH = scaleWidth(24);
const RADIUS = (SCREEN_WIDTH - scaleWidth(32) - scaleWidth(60)) / 2;
const CIRCUMFERENCE = Math.PI * RADIUS;
const HALF_CIRCLE = RADIUS + STROKE_WIDTH / 2;
const ARC = `M${STROKE_WIDTH / 2} ${HALF_CIRCLE}a${RADIUS} ${RADIUS} 0 0 1 ${2 * RADIUS} 0`;
const MOVE = { duration: 1000, easing: Easing.inOut(Easing.ease) };

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** The point of the arc at a percentage, as a translation from the circle's centre. */
function tipAt(progress: number) {
  'worklet';
  const angle = (progress * Math.PI) / 100;
  return [{ translateX: -RADIUS * Math.cos(angle) }, { translateY: -RADIUS * Math.sin(angle) }];
}

/** A half circle that fills to the share of habits done, and flares up once when that is all of them. */
export function HabitRateChart(counts: DayCounts) {
  const gradientId = useId();
  const progress = useSharedValue(0);
  const [isCelebrating, setIsCelebrating] = useState(false);
  const target = successRate(counts);
  const hasProgress = counts.doneCount > 0;

  useEffect(() => {
    progress.set(
      withTiming(target, MOVE, (isFinished) => {
        if (isFinished && target === 100) scheduleOnRN(setIsCelebrating, true);
      }),
    );
    return () => cancelAnimation(progress);
  }, [progress, target]);

  const arcProps = useAnimatedProps(() => ({ strokeDashoffset: CIRCUMFERENCE * (1 - progress.get() / 100) }));
  const markerStyle = useAnimatedStyle(() => ({ transform: tipAt(progress.get()) }));

  return (
    <View aria-hidden style={[styles.chart, mirroredInRtl]}>
      <Svg width={2 * HALF_CIRCLE} height={RADIUS + STROKE_WIDTH} fill="none" strokeLinecap="round">
        <Defs>
          <LinearGradient id={gradientId} x1="0" y1="0" x2="1" y2="0">
            <Stop offset={0} stopColor="#FFC800" />
            <Stop offset={1} stopColor="#FF4B4B" />
          </LinearGradient>
        </Defs>
        <Path d={ARC} stroke="#EEF1F3" strokeWidth={STROKE_WIDTH} />
        {hasProgress && (
          <AnimatedPath
            d={ARC}
            stroke={`url(#${gradientId})`}
            strokeWidth={STROKE_WIDTH - scaleWidth(4)}
            strokeDasharray={[CIRCUMFERENCE, CIRCUMFERENCE]}
            strokeDashoffset={CIRCUMFERENCE}
            animatedProps={arcProps}
          />
        )}
      </Svg>
      {isCelebrating && (
        <View testID="successFlame" style={[styles.onArc, { transform: tipAt(100) }]}>
          <LottieAnimation
            autoPlay
            source={AppAnimations.dateDetailSheetFireSuccess}
            onAnimationFinish={() => setIsCelebrating(false)}
            style={styles.flame}
          />
        </View>
      )}
      {hasProgress ? (
        <Animated.View style={[styles.onArc, markerStyle]}>
          <LumetraEmojiIcon emoji={LumetraEmojis.fireSticker} size="massive" style={styles.marker} />
        </Animated.View>
      ) : (
        <View testID="snowflake" style={[styles.onArc, { transform: tipAt(0) }]}>
          <SnowFlake />
        </View>
      )}
    </View>
  );
}

const ON_ARC_SIZE = scaleWidth(48);

const styles = StyleSheet.create({
  chart: { marginVertical: scaleWidth(19), pointerEvents: 'none' },
  // Centred on the circle's centre; the same distance from either side, so the layout direction does not matter.
  onArc: {
    position: 'absolute',
    top: HALF_CIRCLE - ON_ARC_SIZE / 2,
    start: HALF_CIRCLE - ON_ARC_SIZE / 2,
    width: ON_ARC_SIZE,
    height: ON_ARC_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  marker: { top: -STROKE_WIDTH / 6 },
  flame: { position: 'absolute', bottom: 0, width: scaleWidth(180), height: scaleWidth(300) },
});
