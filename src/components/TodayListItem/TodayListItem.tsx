import type { HabitItem } from '@orlenta/contract';
import {
  LumetraEmojiIcon,
  LumetraEmojis,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useHapticFeedback,
} from '@orlenta/lumetra';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useTypedLumetraTheme } from '#/hooks';
import { BUTTON_WIDTH, SPACE_BETWEEN_BUTTONS } from '#/services/habits/records';

import { DottedTexts } from '../DottedTexts';
import { HabitCheck } from './HabitCheck';
import { HabitSticker } from './HabitSticker';
import { TodayListItemLeftActionContainer, TodayListItemRightActionContainer } from './SwipeActions';
import { swipeKeys } from './swipeKeys';
import { SwipeRow } from './SwipeRow';
import { useCompletionBounce } from './useCompletionBounce';
import { useHabitDetails } from './useHabitDetails';

const CARD_HEIGHT = scaleWidth(70);
const ROW_SPACE = scaleHeight(8);

/** Every row is this high, so that a list can place its rows without measuring them. */
export const TODAY_LIST_ITEM_LAYOUT_HEIGHT = CARD_HEIGHT + 2 * ROW_SPACE;

export interface TodayListItemProps {
  item: HabitItem;
  /** Only shows the habit: nothing to press or swipe. */
  disabled?: boolean;
  onItemPress?: () => void;
  onItemCheckPress?: (item: HabitItem) => void;
  onEditActionPress?: (item: HabitItem) => void;
  onDeleteActionPress?: () => void;
  onStickerActionPress?: (habitId: string) => void;
  /** No sticker beneath the row. */
  disableLeftSwipe?: boolean;
  hideCheckButton?: boolean;
  /** Stands under the title instead of what the habit says about itself. */
  description?: string;
}

/** A habit on one of its days. */
export function TodayListItem({
  item,
  disabled = false,
  onItemPress,
  onItemCheckPress,
  onEditActionPress,
  onDeleteActionPress,
  onStickerActionPress,
  disableLeftSwipe = false,
  hideCheckButton = false,
  description,
}: TodayListItemProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const haptics = useHapticFeedback();
  const { isBouncing, bounceStyle } = useCompletionBounce(item.isCompleted);
  const habitDetails = useHabitDetails(item);
  const details = description ? [description] : habitDetails;

  const { id, title, symbol, isCompleted } = item;
  const color = themeValueProvider.getColor(isCompleted ? 'globalUiOpacityWhite075' : 'globalUiOpacityWhite');
  const dotColor = themeValueProvider.getColor('globalUiOpacityWhite075');
  const hasCheck = !hideCheckButton && (!disabled || isCompleted);

  return (
    <View style={styles.row}>
      <SwipeRow
        isEnabled={!disabled && !isBouncing}
        leading={
          disableLeftSwipe
            ? undefined
            : {
                width: BUTTON_WIDTH + SPACE_BETWEEN_BUTTONS,
                render: (progress, close) => (
                  <TodayListItemLeftActionContainer
                    swipeProgress={progress}
                    onStickerPress={() => {
                      if (!id || !onStickerActionPress) return;
                      close();
                      onStickerActionPress(id);
                    }}
                  />
                ),
              }
        }
        trailing={{
          width: 2 * (BUTTON_WIDTH + SPACE_BETWEEN_BUTTONS),
          tilt: -2,
          render: (progress, close) => (
            <TodayListItemRightActionContainer
              swipeProgress={progress}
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
        }}
      >
        {({ isMoved, move }) => (
          <Animated.View style={[styles.card, bounceStyle]}>
            <Pressable
              {...swipeKeys(move)}
              role="button"
              disabled={disabled || !onItemPress}
              onPress={onItemPress}
              style={({ pressed }) => [
                styles.body,
                hasCheck && styles.besideCheck,
                { backgroundColor: isCompleted ? item.secondaryColor : item.primaryColor },
                pressed && !isMoved && styles.pressed,
              ]}
            >
              {symbol && (
                <LumetraEmojiIcon emoji={LumetraEmojis[symbol]} style={isCompleted && styles.paleEmoji} />
              )}
              <View style={styles.texts}>
                <LumetraText
                  variant="body1SemiBold"
                  color={color}
                  numberOfLines={1}
                  textDecorationLine={isCompleted ? 'line-through' : 'none'}
                >
                  {title}
                </LumetraText>
                <DottedTexts texts={details} color={color} dotColor={dotColor} />
              </View>
              <HabitSticker sticker={item.sticker} />
            </Pressable>
            {hasCheck && (
              <HabitCheck
                title={title}
                isCompleted={isCompleted}
                disabled={disabled}
                hitSlop={12}
                onPress={() => {
                  onItemCheckPress?.(item);
                  haptics.triggerSelection();
                }}
                style={styles.check}
              />
            )}
          </Animated.View>
        )}
      </SwipeRow>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: ROW_SPACE },
  card: { height: CARD_HEIGHT, marginHorizontal: scaleWidth(16), justifyContent: 'center' },
  body: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scaleWidth(16),
    borderRadius: scaleWidth(16),
  },
  pressed: { opacity: 0.5 },
  besideCheck: { paddingEnd: scaleWidth(44) },
  check: { position: 'absolute', end: scaleWidth(16) },
  paleEmoji: { opacity: 0.6 },
  texts: { flex: 1, marginHorizontal: scaleWidth(8) },
});
