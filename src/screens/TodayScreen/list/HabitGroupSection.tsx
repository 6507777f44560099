import type { HabitItem } from '@orlenta/contract';
import { LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, LinearTransition } from 'react-native-reanimated';

import { TODAY_LIST_ITEM_LAYOUT_HEIGHT, TodayListItem } from '#/components/TodayListItem';
import { useTypedLumetraTheme } from '#/hooks';
import type { HabitGroup } from '#/services/habits/records';

export interface HabitActions {
  open: (item: HabitItem) => void;
  check: (item: HabitItem) => void;
  edit: (item: HabitItem) => void;
  remove: (item: HabitItem) => void;
  sticker: (item: HabitItem) => void;
}

interface HabitRowProps {
  item: HabitItem;
  /** Its place in the group. */
  index: number;
  actions: HabitActions;
}

const toNewPlace = LinearTransition.delay(150).duration(500).easing(Easing.linear);

// The compiler keeps what a component draws, but not the elements of a list: without `memo`, every tick would draw
// all rows again.
const HabitRow = memo(function HabitRow({ item, index, actions }: HabitRowProps) {
  return (
    <Animated.View layout={toNewPlace} style={[styles.row, { top: index * TODAY_LIST_ITEM_LAYOUT_HEIGHT }]}>
      <TodayListItem
        item={item}
        onItemPress={() => actions.open(item)}
        onItemCheckPress={actions.check}
        onEditActionPress={actions.edit}
        onDeleteActionPress={() => actions.remove(item)}
        onStickerActionPress={() => actions.sticker(item)}
      />
    </Animated.View>
  );
});

export function HabitGroupSection({ group, actions }: { group: HabitGroup; actions: HabitActions }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { header, rateText, data } = group;
  return (
    <>
      <View style={styles.header}>
        <LumetraText variant="headline3">{header}</LumetraText>
        <LumetraText variant="body3SemiBold" color={themeValueProvider.getColor('globalUiCoolGray300')}>
          {rateText}
        </LumetraText>
      </View>
      <View style={{ height: data.length * TODAY_LIST_ITEM_LAYOUT_HEIGHT }}>
        {data.map((item, index) => (
          <HabitRow
            key={`today-section-${header}-list-item-${item.id}`}
            item={item}
            index={index}
            actions={actions}
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: scaleHeight(24),
    marginHorizontal: scaleWidth(16),
  },
  row: { position: 'absolute', start: 0, end: 0 },
});
