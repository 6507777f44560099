import type { HabitItem } from '@orlenta/contract';
import {
  LumetraEmojiIcon,
  LumetraEmojis,
  LumetraText,
  scaleWidth,
  useHapticFeedback,
} from '@orlenta/lumetra';
import { Pressable, StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

import { contentColorsOn } from '../contentColors';
import { DottedTexts } from '../DottedTexts';
import { HabitCheck } from './HabitCheck';
import { HabitSticker } from './HabitSticker';
import { swipeKeys } from './swipeKeys';
import type { SwipeRowHandle } from './SwipeRow';
import { useHabitDetails } from './useHabitDetails';
import type { ScreenReaderActions } from './useScreenReaderActions';

export interface HabitCardProps {
  item: HabitItem;
  /** Only shows the habit: nothing to press or swipe. */
  disabled?: boolean;
  onItemPress?: () => void;
  onItemCheckPress?: (item: HabitItem) => void;
  hideCheckButton?: boolean;
  /** Replaces the repeat, goal and time texts under the title. */
  description?: string;
}

/** A title of this many letters fits in every script. Measuring it would only make a tick slower. */
const ALWAYS_FITS = 14;

const HIT_SLOP = { top: 12, bottom: 12, left: 12, right: 12 };
/** The bounce carries the check up to 30 points outwards. A press where it was a moment ago still counts. */
const BOUNCING_HIT_SLOP = { ...HIT_SLOP, left: 24, right: 24 };

/** The content of a habit row, without the swipe panels. */
export function HabitCard({
  item,
  disabled = false,
  onItemPress,
  onItemCheckPress,
  hideCheckButton = false,
  description,
  isMoved,
  isBouncing,
  move,
  actions,
}: HabitCardProps & SwipeRowHandle & { isBouncing: boolean; actions?: ScreenReaderActions }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const haptics = useHapticFeedback();
  const details = useHabitDetails(item);

  const { title, symbol, isCompleted } = item;
  const colors = contentColorsOn(item.primaryColor);
  // Neither is readable on the pale colour of a completed habit.
  const color = themeValueProvider.getColor(isCompleted ? 'globalUiCoolGray500' : colors.text);
  const hasCheck = !hideCheckButton && (!disabled || isCompleted);
  return (
    <>
      <Pressable
        {...swipeKeys(move)}
        {...actions}
        role="button"
        disabled={disabled || !onItemPress}
        onPress={onItemPress}
        style={({ pressed }) => [
          styles.card,
          hasCheck && styles.besideCheck,
          { backgroundColor: isCompleted ? item.secondaryColor : item.primaryColor },
          pressed && !isMoved && styles.pressed,
        ]}
      >
        {symbol && <LumetraEmojiIcon emoji={LumetraEmojis[symbol]} style={isCompleted && styles.paleEmoji} />}
        <View style={styles.texts}>
          <LumetraText
            variant="body1SemiBold"
            color={color}
            hasOwnDirection
            numberOfLines={1}
            adjustsFontSizeToFit={title.length > ALWAYS_FITS}
            minimumFontScale={0.8}
            textDecorationLine={isCompleted ? 'line-through' : 'none'}
          >
            {title}
          </LumetraText>
          <DottedTexts
            texts={description ? [description] : details}
            color={color}
            dotColor={isCompleted ? color : themeValueProvider.getColor(colors.detail)}
          />
        </View>
        <HabitSticker sticker={item.sticker} />
      </Pressable>
      {hasCheck && (
        <HabitCheck
          title={title}
          isCompleted={isCompleted}
          disabled={disabled}
          tabIndex={isMoved ? -1 : 0}
          hitSlop={isBouncing ? BOUNCING_HIT_SLOP : HIT_SLOP}
          onPress={() => {
            onItemCheckPress?.(item);
            haptics.triggerSelection();
          }}
          style={styles.check}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scaleWidth(16),
    borderRadius: scaleWidth(16),
  },
  besideCheck: { paddingEnd: scaleWidth(44) },
  pressed: { opacity: 0.5 },
  paleEmoji: { opacity: 0.6 },
  texts: { flex: 1, marginHorizontal: scaleWidth(8) },
  check: { position: 'absolute', end: scaleWidth(16) },
});
