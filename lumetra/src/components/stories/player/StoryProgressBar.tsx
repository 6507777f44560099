import { isRightToLeft } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { type LumetraMargin, LumetraStyleFormatter } from '../../../primitives';
import { useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';

const PERCENT_WHEN_EMPTY = isRightToLeft ? 100 : -100;
const GAP = scaleWidth(4);

export interface StoryProgressBarProps {
  itemCount: number;
  /** The current page, and its timer from 0 to 1. */
  currentItem: { index: number; progress: SharedValue<number> };
}

function StoryProgressItem({
  progress,
  margin,
}: {
  progress: SharedValue<number> | number;
  margin?: LumetraMargin;
}) {
  const { themeValueProvider } = useLumetraTheme();
  const shift = useAnimatedStyle(() => {
    const share = Math.min(1, Math.max(0, typeof progress === 'number' ? progress : progress.get()));
    return { transform: [{ translateX: `${(1 - share) * PERCENT_WHEN_EMPTY}%` }] };
  });
  return (
    <View
      style={[
        styles.segment,
        { backgroundColor: themeValueProvider.getColor('storyProgressItemUnreadColor') },
        LumetraStyleFormatter.formatMargin(margin),
      ]}
    >
      <Animated.View
        style={[
          styles.fill,
          { backgroundColor: themeValueProvider.getColor('storyProgressItemReadColor') },
          shift,
        ]}
      />
    </View>
  );
}

/** One segment for each page: full before the current one, empty after it. */
export function StoryProgressBar({ itemCount, currentItem: { index, progress } }: StoryProgressBarProps) {
  return (
    <View style={styles.bar}>
      {Array.from({ length: itemCount }, (_, page) => (
        <StoryProgressItem
          key={`${page} ${Math.sign(page - index)}`}
          progress={page === index ? progress : Number(page < index)}
          margin={page > 0 ? { left: GAP } : undefined}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', pointerEvents: 'none' },
  segment: { flex: 1, height: scaleHeight(3), borderRadius: scaleWidth(2), overflow: 'hidden' },
  fill: { flex: 1, borderRadius: scaleWidth(2) },
});
