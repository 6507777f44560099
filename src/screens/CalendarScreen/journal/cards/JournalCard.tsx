import { LumetraEmojiIcon, LumetraEmojis, LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { Pressable, StyleSheet, View } from 'react-native';

import { contentColorsOn } from '#/components/contentColors';
import { Events } from '#/constants/events';
import { useTypedLumetraTheme } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';
import type { JournalHabitItem } from '#/services/journal/queries';

import { getStyleFromIndex } from '../gridLayout';

interface JournalCardProps {
  item: JournalHabitItem;
  /** The slot within its group, 0 to 6. */
  cardIndex: number;
  /** The number of habits in its group. */
  recurringDataLength: number;
}

/** A completed habit. A press is only counted and leads nowhere, so the card is not announced as a button. */
export function JournalCard({ item, cardIndex, recurringDataLength }: JournalCardProps) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const colors = contentColorsOn(item.primaryColor);
  const size = getStyleFromIndex(cardIndex, recurringDataLength);
  return (
    <Pressable
      tabIndex={-1}
      onPress={() => logEvent(Events.JOURNAL_DAY_CLICKED)}
      style={({ pressed }) => [
        styles.card,
        size,
        { backgroundColor: item.primaryColor },
        pressed && styles.pressed,
      ]}
    >
      {!!item.symbol && <LumetraEmojiIcon emoji={LumetraEmojis[item.symbol]} />}
      <View style={styles.texts}>
        <LumetraText
          variant="body2SemiBold"
          color={getColor(colors.text)}
          numberOfLines={2}
          hasOwnDirection
          limitLargeScaling
        >
          {item.title}
        </LumetraText>
        {!!item.subtitle && (
          <LumetraText
            variant="body3Medium"
            color={getColor(colors.detail)}
            numberOfLines={1}
            limitLargeScaling
            margin={{ top: scaleHeight(2) }}
          >
            {item.subtitle}
          </LumetraText>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { padding: scaleWidth(16), borderRadius: scaleWidth(16) },
  pressed: { opacity: 0.9 },
  texts: { marginTop: 'auto' },
});
