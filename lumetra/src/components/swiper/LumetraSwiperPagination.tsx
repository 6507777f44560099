import { StyleSheet, View, type ColorValue } from 'react-native';

import { LumetraStyleFormatter, type LumetraMargin } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';

export interface LumetraSwiperPaginationProps {
  /** Counted in reading order. */
  activeDotIndex: number;
  /** How many pages there are. */
  dotsLength: number;
  margin?: LumetraMargin;
  /** The theme's "swiperPaginationDotColor" by default. */
  dotColor?: ColorValue;
  /** The theme's "swiperPaginationDotInactiveColor" by default. */
  inactiveDotColor?: ColorValue;
}

/** A dot for each page; the current one is wider. */
export function LumetraSwiperPagination({
  activeDotIndex,
  dotsLength,
  margin,
  dotColor,
  inactiveDotColor,
}: LumetraSwiperPaginationProps) {
  const { themeValueProvider } = useLumetraTheme();
  const active = dotColor ?? themeValueProvider.getColor('swiperPaginationDotColor');
  const inactive = inactiveDotColor ?? themeValueProvider.getColor('swiperPaginationDotInactiveColor');
  return (
    <View aria-hidden style={[styles.dots, LumetraStyleFormatter.formatMargin(margin)]}>
      {Array.from({ length: dotsLength }, (_, index) => (
        <View
          key={index}
          style={
            index === activeDotIndex
              ? [styles.activeDot, { backgroundColor: active }]
              : [styles.inactiveDot, { backgroundColor: inactive }]
          }
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  activeDot: {
    width: scaleWidth(12),
    height: scaleWidth(6),
    borderRadius: scaleWidth(4),
    marginHorizontal: scaleWidth(3),
  },
  inactiveDot: {
    width: scaleWidth(8),
    height: scaleWidth(8),
    borderRadius: scaleWidth(5),
    marginHorizontal: scaleWidth(3),
    transform: [{ scale: 0.5 }],
  },
});
