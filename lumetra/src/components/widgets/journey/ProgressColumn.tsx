/*
 * Draws a column as tall as its card, with the check circle in the middle and dots at given
 * offsets. Only the circle takes part in the layout; the dots are positioned absolutely, so they
 * neither move it nor stretch the column, and one may lie below the card's edge. The whole column
 * is hidden from screen readers.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { Circle, Path, Svg } from 'react-native-svg';

import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import type { LumetraJourneyItemProps } from './types';

const CIRCLE_SIZE = scaleHeight(22);
const DOT_SIZE = scaleHeight(6);

function CompletedIcon({ isCompleted, checkedColor }: { isCompleted?: boolean; checkedColor?: ColorValue }) {
  const { themeValueProvider } = useLumetraTheme();
  if (!isCompleted) {
    const colors = {
      borderColor: themeValueProvider.getColor('journeyItemUncheckedIconBorderColor'),
      backgroundColor: themeValueProvider.getColor('journeyItemUncheckedIconColor'),
    };
    return <View style={[styles.emptyCircle, colors]} />;
  }
  // The shapes are drawn in a 22 by 22 box that the SVG scales to `CIRCLE_SIZE`, so their
  // coordinates stay unscaled.
  return (
    <Svg width={CIRCLE_SIZE} height={CIRCLE_SIZE} viewBox="0 0 22 22">
      <Circle
        cx={11}
        cy={11}
        r={11}
        fill={checkedColor ?? themeValueProvider.getColor('journeyItemDefaultCompletedIconColor')}
      />
      <Path
        d="m8.25 11.46 1.83 2.29 3.67-5.5"
        fill="none"
        stroke="#fff"
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

/**
 * `top` is the dot's upper edge, hence half its size is taken off: before scaling, a middle of 36
 * and a size of 6 give 33.
 */
function ProgressDot({ middle }: { middle: number }) {
  const backgroundColor = useLumetraTheme().themeValueProvider.getColor('journeyItemProgressDotColor');
  return <View testID="journeyDot" style={[styles.dot, { top: middle - DOT_SIZE / 2, backgroundColor }]} />;
}

interface ProgressColumnProps extends Pick<LumetraJourneyItemProps, 'isCompleted' | 'checkedColor'> {
  /** The height of the card. */
  height: number;
  /** The middle of each dot, from the top of the card. */
  dots: readonly number[];
}

/** The check circle beside a card, and the card's stretch of the dotted line. */
export function ProgressColumn({ height, dots, isCompleted, checkedColor }: ProgressColumnProps) {
  // The offset doubles as the key, so the offsets in one list must differ.
  return (
    <View aria-hidden style={[styles.column, { height }]}>
      {dots.map((middle) => (
        <ProgressDot key={middle} middle={middle} />
      ))}
      <CompletedIcon isCompleted={isCompleted} checkedColor={checkedColor} />
    </View>
  );
}

/**
 * The margin fills the column up to a total of `scaleWidth(38)`. The circle scales with the height
 * instead, so subtracting its real size keeps the cards' start edge independent of it.
 */
const styles = StyleSheet.create({
  column: {
    width: CIRCLE_SIZE,
    marginEnd: scaleWidth(38) - CIRCLE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  emptyCircle: {
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderRadius: CIRCLE_SIZE / 2,
    borderWidth: scaleWidth(1.5),
  },
  dot: { position: 'absolute', width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2 },
});
