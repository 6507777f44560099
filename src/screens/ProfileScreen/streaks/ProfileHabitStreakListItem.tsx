import type { HabitStreakItem } from '@orlenta/contract';
import {
  IcArrowRight,
  LumetraEmojiIcon,
  LumetraEmojis,
  LumetraText,
  LumetraTouchable,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { StreakPicture } from './StreakPicture';

interface ProfileHabitStreakListItemProps {
  habit: HabitStreakItem;
  onPress?: (habit: HabitStreakItem) => void;
  showArrow?: boolean;
}

/** A habit with its current streak. */
export function ProfileHabitStreakListItem({
  habit,
  onPress,
  showArrow = false,
}: ProfileHabitStreakListItemProps) {
  const { localizeNum } = useLocalization();
  const { title, symbol, primaryColor, secondaryColor, currentStreak } = habit;
  if (!title || !symbol || !primaryColor || !secondaryColor) return null;

  const row = (
    <View style={[styles.row, { backgroundColor: secondaryColor }]}>
      <LumetraEmojiIcon emoji={LumetraEmojis[symbol] ?? LumetraEmojis.sparkles} size="small" />
      <View style={styles.title}>
        <LumetraText
          variant="body2SemiBold"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.8}
          hasOwnDirection
        >
          {title}
        </LumetraText>
      </View>
      <StreakPicture streak={currentStreak} size="medium" />
      <LumetraText variant="body2Bold" alignSelf="center">
        {localizeNum(currentStreak)}
      </LumetraText>
      {showArrow && <IcArrowRight size="small" />}
    </View>
  );
  return onPress ? (
    <LumetraTouchable opacity={0.6} onPress={() => onPress(habit)}>
      {row}
    </LumetraTouchable>
  ) : (
    row
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(4),
    minHeight: scaleWidth(42),
    paddingHorizontal: scaleWidth(12),
    borderRadius: scaleWidth(12),
  },
  title: { flex: 1, marginHorizontal: scaleWidth(6) },
});
