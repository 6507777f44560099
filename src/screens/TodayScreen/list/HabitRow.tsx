import type { HabitItem } from '@orlenta/contract';
import { memo, type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { TODAY_LIST_ITEM_LAYOUT_HEIGHT, TodayListItem } from '#/components/TodayListItem';

export interface HabitActions {
  open: (item: HabitItem) => void;
  check: (item: HabitItem) => void;
  edit: (item: HabitItem) => void;
  remove: (item: HabitItem) => void;
  changeSticker: (item: HabitItem) => void;
}

interface HabitRowProps {
  item: HabitItem;
  /** The row's index in its group. */
  index: number;
  isFirstHabit: boolean;
  actions: HabitActions;
}

const MOVE_DELAY_MS = 150;
const MOVE = { duration: 500, easing: Easing.linear };

/** Positions a row at `y`. A change of `y` causes no React render. */
function Slide({ y, children }: { y: SharedValue<number>; children: ReactNode }) {
  const style = useAnimatedStyle(() => ({ transform: [{ translateY: y.get() }] }));
  return <Animated.View style={[styles.row, style]}>{children}</Animated.View>;
}

// React Compiler does not memoize the elements of a mapped list. Without `memo`, a tick would
// re-render every row.
export const HabitRow = memo(function HabitRow({ item, index, isFirstHabit, actions }: HabitRowProps) {
  const place = index * TODAY_LIST_ITEM_LAYOUT_HEIGHT;
  const y = useSharedValue(place);
  useEffect(() => {
    if (y.get() !== place) y.set(withDelay(MOVE_DELAY_MS, withTiming(place, MOVE)));
    // Cancel the delayed move, so that a row whose place changes back at once stays there.
    return () => cancelAnimation(y);
  }, [place, y]);
  return (
    <Slide y={y}>
      <TodayListItem
        item={item}
        isFirstHabit={isFirstHabit}
        onItemPress={() => actions.open(item)}
        onItemCheckPress={actions.check}
        onEditActionPress={actions.edit}
        onDeleteActionPress={() => actions.remove(item)}
        onStickerActionPress={() => actions.changeSticker(item)}
      />
    </Slide>
  );
});

const styles = StyleSheet.create({ row: { position: 'absolute', start: 0, end: 0 } });
