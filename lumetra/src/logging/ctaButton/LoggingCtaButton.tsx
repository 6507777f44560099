import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { LumetraPubSub } from '../../bus';
import { LumetraButton } from '../../components/button';
import { BUTTON_RADIUS } from '../../components/button/ButtonParts';
import { IcCheck } from '../../icons';
import { type LumetraMargin, LumetraStyleFormatter } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { LoggingCtaButtonPressPubSubData } from '../data/messages';
import { loggingCtaButtonRef, useLoggingCtaButton } from './useLoggingCtaButton';

const RIPPLE_MS = 600;

/** The log button. It publishes each press on the bus, where the visible tab handles it. */
export function LoggingCtaButton({ margin }: { margin?: LumetraMargin }) {
  const { themeValueProvider } = useLumetraTheme();
  const { title, disabled, loading, variant } = useLoggingCtaButton();
  const [radius, setRadius] = useState(0);
  const scale = useSharedValue(0);
  const opacity = useSharedValue(1);
  const isRippleAnimating = useRef(false);

  useImperativeHandle(loggingCtaButtonRef, () => ({
    async startRippleAnimation() {
      if (isRippleAnimating.current) return;
      isRippleAnimating.current = true;
      opacity.set(1);
      scale.set(0);
      await new Promise<void>((resolve) => {
        const onEnd = () => resolve();
        scale.set(
          withTiming(1, { duration: RIPPLE_MS }, () => {
            'worklet';
            scheduleOnRN(onEnd);
          }),
        );
      });
      isRippleAnimating.current = false;
      opacity.set(withTiming(0));
    },
  }));

  const rippleStyle = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: scale.get() }],
  }));
  const circle = {
    width: 2 * radius,
    height: 2 * radius,
    borderRadius: radius,
    backgroundColor: themeValueProvider.getColor('globalUiSystemSuccess100'),
  };

  return (
    <View
      style={LumetraStyleFormatter.formatMargin(margin)}
      onLayout={({ nativeEvent: { layout } }) => setRadius(Math.hypot(layout.width, layout.height))}
    >
      <LumetraButton
        size="large"
        title={title}
        disabled={disabled}
        loading={loading}
        onPress={() => LumetraPubSub.publish(new LoggingCtaButtonPressPubSubData(variant))}
      />
      <View aria-hidden style={[styles.clip, styles.centered]}>
        <Animated.View style={[styles.centered, circle, rippleStyle]}>
          <IcCheck size="large" color={themeValueProvider.getColor('globalUiSystemSuccess')} />
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  clip: {
    ...StyleSheet.absoluteFill,
    borderRadius: BUTTON_RADIUS,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  centered: { alignItems: 'center', justifyContent: 'center' },
});
