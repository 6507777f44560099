import type { HabitItem } from '@orlenta/contract';
import { scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { listRow } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { BUTTON_WIDTH, SPACE_BETWEEN_BUTTONS } from '#/services/habits/records';

import { HabitCard, type HabitCardProps } from './HabitCard';
import {
  HighlightedTrailingActions,
  OPEN_TILT_DEGREES,
  TodayListItemLeftActionContainer,
} from './SwipeActions';
import { SwipeDemonstration } from './SwipeDemonstration';
import { type SwipePanel, SwipeRow } from './SwipeRow';
import { useCompletionBounce } from './useCompletionBounce';
import { useScreenReaderActions } from './useScreenReaderActions';

const CARD_HEIGHT = scaleWidth(70);
const ROW_SPACE = scaleHeight(8);

/** Every row is this high, so that a list can place its rows without measuring them. */
export const TODAY_LIST_ITEM_LAYOUT_HEIGHT = CARD_HEIGHT + 2 * ROW_SPACE;

export interface TodayListItemProps extends HabitCardProps {
  onEditActionPress?: (item: HabitItem) => void;
  onDeleteActionPress?: () => void;
  onStickerActionPress?: (habitId: string) => void;
  /** Leaves out the sticker panel. */
  disableLeftSwipe?: boolean;
  /** The tour shows the swipe on this row. */
  isFirstHabit?: boolean;
}

/** The card of a habit on one day, with its swipe actions. */
export function TodayListItem({
  onEditActionPress,
  onDeleteActionPress,
  onStickerActionPress,
  disableLeftSwipe = false,
  isFirstHabit = false,
  ...card
}: TodayListItemProps) {
  const { item, disabled = false } = card;
  const { isBouncing, bounceStyle } = useCompletionBounce(item.isCompleted);
  const { id } = item;
  const chooseSticker = id && onStickerActionPress ? () => onStickerActionPress(id) : undefined;
  const actions = useScreenReaderActions({
    todayScreen_taskList_edit_text_UC: onEditActionPress && (() => onEditActionPress(item)),
    todayScreen_taskList_remove_text_UC: onDeleteActionPress,
    todayScreen_taskList_sticker_text: disableLeftSwipe ? undefined : chooseSticker,
  });

  const sticker: SwipePanel = {
    width: BUTTON_WIDTH + SPACE_BETWEEN_BUTTONS,
    render: (progress, close) => (
      <TodayListItemLeftActionContainer
        item={item}
        swipeProgress={progress}
        onStickerPress={(habitId) => {
          if (!onStickerActionPress) return;
          close();
          onStickerActionPress(habitId);
        }}
      />
    ),
  };
  const editAndRemove: SwipePanel = {
    width: 2 * (BUTTON_WIDTH + SPACE_BETWEEN_BUTTONS),
    tilt: OPEN_TILT_DEGREES,
    render: (progress, close) => (
      <HighlightedTrailingActions
        swipeProgress={progress}
        isActive={isFirstHabit}
        onEditPress={() => {
          onEditActionPress?.(item);
          close();
        }}
        onDeletePress={() => {
          onDeleteActionPress?.();
          close();
        }}
      />
    ),
  };
  return (
    <View {...listRow(id)} style={styles.row}>
      <SwipeRow
        isEnabled={!disabled && !isBouncing}
        leading={disableLeftSwipe ? undefined : sticker}
        trailing={editAndRemove}
      >
        {(row) => (
          <Animated.View style={[styles.card, bounceStyle]}>
            <HabitCard
              {...card}
              {...row}
              isBouncing={Boolean(bounceStyle)}
              actions={disabled ? undefined : actions}
            />
            {isFirstHabit && <SwipeDemonstration open={row.open} close={row.close} />}
          </Animated.View>
        )}
      </SwipeRow>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: ROW_SPACE },
  card: { height: CARD_HEIGHT, marginHorizontal: scaleWidth(16), justifyContent: 'center' },
});
