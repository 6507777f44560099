import { choiceControl, LumetraText, LumetraTouchable, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolateColor,
  Keyframe,
  ReduceMotion,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import {
  COMPLETED_ICON_REVEAL_DELAY,
  OnboardingSelectionItemCompletedIcon,
} from '#/components/OnboardingSelectionItemCompletedIcon';
import { IS_RTL } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';

const SELECTION_MS = 500;
/** Short, because the texts turn white immediately and are unreadable until the background is green. */
const COLOR_CHANGE_MS = 120;
const BOUNCE_IN = new Keyframe({
  0: { transform: [{ scale: 0 }] },
  55: { transform: [{ scale: 1.25 }] },
  80: { transform: [{ scale: 0.9 }] },
  100: { transform: [{ scale: 1 }] },
})
  .duration(400)
  .delay(COMPLETED_ICON_REVEAL_DELAY);
const TILT_DEGREES = IS_RTL ? 1 : -1;

export interface OnboardingAnswer {
  itemId: number;
  label: string;
  Icon: ReactNode;
  /** A second, smaller line. */
  footnote?: string;
}

interface OnboardingSelectionItemProps extends OnboardingAnswer {
  isSelected: boolean;
  onPress: (itemId: number) => void;
  /** Called when the selection animation ends or is interrupted by another choice. */
  onSelectionCompleted: (itemId: number) => void;
}

export default function OnboardingSelectionItem({
  itemId,
  label,
  Icon,
  footnote,
  isSelected,
  onPress,
  onSelectionCompleted,
}: OnboardingSelectionItemProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const isMotionReduced = useReducedMotion();
  const color = useSharedValue(isSelected ? 1 : 0);
  const tilt = useSharedValue(isSelected ? 1 : 0);
  const wasSelected = useRef(isSelected);

  useEffect(() => {
    if (wasSelected.current === isSelected) return;
    wasSelected.current = isSelected;
    const report = () => onSelectionCompleted(itemId);
    const target = isSelected ? 1 : 0;
    color.set(withTiming(target, { duration: COLOR_CHANGE_MS }));
    tilt.set(
      // The page waits for this callback, so the timing must also run with reduced motion.
      withTiming(target, { duration: SELECTION_MS, reduceMotion: ReduceMotion.Never }, () => {
        if (isSelected) scheduleOnRN(report);
      }),
    );
  }, [isSelected, itemId, onSelectionCompleted, color, tilt]);

  const fullTilt = isMotionReduced ? 0 : TILT_DEGREES;
  const idleColor = themeValueProvider.getColor('globalUiCoolGray25');
  const selectedColor = themeValueProvider.getColor('habitGreen100');
  const white = themeValueProvider.getColor('globalUiOpacityWhite');
  const rowStyle = useAnimatedStyle(() => ({
    transform: [{ rotate: `${tilt.get() * fullTilt}deg` }],
    backgroundColor: interpolateColor(color.get(), [0, 1], [idleColor, selectedColor]),
  }));

  return (
    <LumetraTouchable
      {...choiceControl({
        role: 'radio',
        isChosen: isSelected,
        onPress() {
          onPress(itemId);
          if (isSelected) onSelectionCompleted(itemId);
        },
      })}
      aria-label={footnote ? `${label}, ${footnote}` : label}
      opacity={1}
    >
      <Animated.View style={[styles.row, rowStyle]}>
        {Icon}
        <View style={styles.texts}>
          <LumetraText
            variant="body1Medium"
            color={isSelected ? white : themeValueProvider.getColor('globalUiCoolGray800')}
          >
            {label}
          </LumetraText>
          {Boolean(footnote) && (
            <LumetraText
              variant="footnote1SemiBold"
              color={isSelected ? white : themeValueProvider.getColor('globalUiCoolGray400')}
            >
              {footnote}
            </LumetraText>
          )}
        </View>
        {isSelected && (
          <Animated.View entering={BOUNCE_IN}>
            <OnboardingSelectionItemCompletedIcon />
          </Animated.View>
        )}
      </Animated.View>
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    minHeight: scaleHeight(64),
    paddingVertical: scaleHeight(8),
    paddingHorizontal: scaleWidth(16),
    borderRadius: scaleWidth(16),
  },
  texts: { flex: 1 },
});
