import {
  IcCircularCheck,
  LumetraTouchable,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { BounceIn, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { ThemePicture } from '#/components/MotivationBanner/ThemePicture';
import type { MotivationTheme } from '#/config/AppConfigIndex';
import { IS_RTL } from '#/constants/platformFlags';
import { useTypedLumetraTheme } from '#/hooks';

interface ThemeCardProps {
  item: MotivationTheme;
  /** Position in the grid of two columns. */
  index: number;
  isSelected: boolean;
  onThemeCardPress: (theme: MotivationTheme) => void;
}

export const SELECT_ICON_REVEAL_DELAY = 150;
const TILT_MS = 300;
const TILT_DEGREES = IS_RTL ? 3 : -3;
const SIDE = scaleWidth(156);
const RADIUS = scaleWidth(16);

export const THEME_ROW_HEIGHT = SIDE + scaleHeight(16);

export function ThemeCard({ item, index, isSelected, onThemeCardPress }: ThemeCardProps) {
  const { localize, localizeNum } = useLocalization();
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const [green, white] = [getColor('habitGreen100'), getColor('globalUiOpacityWhite')];

  // The mark of the card that is selected from the start does not bounce in.
  const [wasUnselected, setWasUnselected] = useState(!isSelected);
  if (!isSelected && !wasUnselected) setWasUnselected(true);

  const degrees = isSelected ? TILT_DEGREES : 0;
  const tilt = useSharedValue(degrees);
  useEffect(() => tilt.set(withTiming(degrees, { duration: TILT_MS })), [tilt, degrees]);
  const tilted = useAnimatedStyle(() => ({ transform: [{ rotate: `${tilt.get()}deg` }] }));

  return (
    <Animated.View style={[styles.place, index % 2 === 0 && styles.firstColumn, tilted]}>
      <LumetraTouchable
        role="radio"
        aria-checked={isSelected}
        aria-label={localize('motivation_theme', [localizeNum(index + 1)])}
        opacity={0.8}
        onPress={() => onThemeCardPress(item)}
        style={styles.card}
      >
        <ThemePicture url={item.tinyImage} style={styles.picture} />
        <View
          style={[
            styles.frame,
            { borderColor: getColor(isSelected ? 'globalUiOpacityWhite050' : 'transparent') },
          ]}
        />
        {isSelected && (
          <Animated.View
            entering={wasUnselected ? BounceIn.delay(SELECT_ICON_REVEAL_DELAY) : undefined}
            style={[styles.mark, { backgroundColor: green, borderColor: white }]}
          >
            <IcCircularCheck size="medium" fillColor={green} color={white} />
          </Animated.View>
        )}
      </LumetraTouchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { marginBottom: THEME_ROW_HEIGHT - SIDE },
  firstColumn: { marginEnd: scaleWidth(16) },
  card: { width: SIDE, height: SIDE },
  picture: { borderRadius: RADIUS },
  frame: { flex: 1, borderRadius: RADIUS, borderWidth: scaleHeight(4) },
  mark: {
    position: 'absolute',
    top: -scaleHeight(8),
    end: -scaleHeight(8),
    borderRadius: scaleWidth(24),
    borderWidth: scaleWidth(4),
  },
});
