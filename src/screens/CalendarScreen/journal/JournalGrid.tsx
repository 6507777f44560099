import type { LogEntry } from '@orlenta/contract';
import { SCREEN_WIDTH } from '@orlenta/lumetra';
import { startTransition, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { JournalDay } from '#/services/journal/queries';
import { LoggingType } from '#/services/journal/reflection';

import { FeelingsCard } from './cards/FeelingsCard';
import { JournalCard } from './cards/JournalCard';
import { MoodCard } from './cards/MoodCard';
import { NoteCard } from './cards/NoteCard';
import { type GridCard, gridHeightOf, layOutDay } from './gridLayout';

/** A strip with more cards than this draws only the ones in sight until it is scrolled. */
const MAX_CARDS_AT_ONCE = 12;

/** Room for the focus rings, which the strip would cut off. */
const RING_WIDTH = 4;

interface JournalGridProps {
  data: JournalDay;
  onMoodCardPress: () => void;
  onFeelingCardPress: (values: LogEntry['data']) => void;
  onInfluencedFeelingCardPress: (values: LogEntry['data']) => void;
  onNoteCardPress: () => void;
}

/** The cards of one day in a strip that scrolls sideways. */
export function JournalGrid(props: JournalGridProps) {
  const { data } = props;
  const [wasScrolled, setWasScrolled] = useState(false);
  const { cells, width } = layOutDay(data);
  const isWhole = wasScrolled || cells.length <= MAX_CARDS_AT_ONCE;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={100}
      onScroll={isWhole ? undefined : () => startTransition(() => setWasScrolled(true))}
      style={styles.strip}
      contentContainerStyle={{ width, height: gridHeightOf(data) + 2 * RING_WIDTH }}
    >
      {cells.map(
        ({ card, start, top }, index) =>
          (isWhole || start < SCREEN_WIDTH * 1.25) && (
            <View key={index} style={[styles.cell, { start, top }]}>
              <Card card={card} {...props} />
            </View>
          ),
      )}
    </ScrollView>
  );
}

function Card({ card, data, ...callbacks }: JournalGridProps & { card: GridCard }) {
  if (card.type === 'habit') {
    return <JournalCard item={card.item} cardIndex={card.cardIndex} recurringDataLength={card.groupLength} />;
  }
  if (card.type === LoggingType.Mood)
    return <MoodCard moodType={card.mood} onPress={callbacks.onMoodCardPress} />;
  if (card.type === LoggingType.Note)
    return <NoteCard noteText={card.note} onPress={callbacks.onNoteCardPress} />;

  const isFeelings = card.type === LoggingType.Feeling;
  const onPress = isFeelings ? callbacks.onFeelingCardPress : callbacks.onInfluencedFeelingCardPress;
  const entry = data.loggingItems.flat().find(({ type }) => type === card.type);
  return (
    <FeelingsCard
      moodType={card.mood}
      cardType={card.isWide ? 'wide' : 'narrow'}
      contentType={isFeelings ? 'feelings' : 'influenced'}
      data={card.tags}
      onPress={() => onPress(entry?.data ?? [])}
    />
  );
}

const styles = StyleSheet.create({
  strip: { marginVertical: -RING_WIDTH },
  cell: { position: 'absolute', marginTop: RING_WIDTH },
});
