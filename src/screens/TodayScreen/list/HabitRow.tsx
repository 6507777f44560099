import type { HabitItem } from '@orlenta/contract';
import { memo, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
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
  /** Its place in the group. */
  index: number;
  actions: HabitActions;
}

const MOVE_DELAY = 150;
const MOVE = { duration: 500, easing: Easing.linear };

/** Takes a row to its place, at once when it is new and in a slide when it gets another one. */
function usePlace(index: number) {
  const place = index * TODAY_LIST_ITEM_LAYOUT_HEIGHT;
  const y = useSharedValue(place);
  useEffect(() => {
    if (y.get() !== place) y.set(withDelay(MOVE_DELAY, withTiming(place, MOVE)));
  }, [place, y]);
  return useAnimatedStyle(() => ({ transform: [{ translateY: y.get() }] }));
}

// The compiler keeps what a component draws, but makes the elements of a list anew: without `memo`, a tick would
// draw all rows again.
export const HabitRow = memo(function HabitRow({ item, index, actions }: HabitRowProps) {
  return (
    <Animated.View style={[styles.row, usePlace(index)]}>
      <TodayListItem
        item={item}
        onItemPress={() => actions.open(item)}
        onItemCheckPress={actions.check}
        onEditActionPress={actions.edit}
        onDeleteActionPress={() => actions.remove(item)}
        onStickerActionPress={() => actions.changeSticker(item)}
      />
    </Animated.View>
  );
});

const styles = StyleSheet.create({ row: { position: 'absolute', start: 0, end: 0 } });
