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

interface JournalGridProps {
  data: JournalDay;
  /** A card of the day's reflection was pressed. */
  onReflectionCardPress: (type: LoggingType) => void;
}

/** The cards of one day in a strip that scrolls sideways. */
export function JournalGrid({ data, onReflectionCardPress }: JournalGridProps) {
  const [wasScrolled, setWasScrolled] = useState(false);
  const { cells, width } = layOutDay(data);
  const isWhole = wasScrolled || cells.length <= MAX_CARDS_AT_ONCE;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={100}
      onScroll={isWhole ? undefined : () => startTransition(() => setWasScrolled(true))}
      contentContainerStyle={{ width, height: gridHeightOf(data) }}
    >
      {cells.map(
        ({ card, start, top }, index) =>
          (isWhole || start < SCREEN_WIDTH * 1.25) && (
            <View key={index} style={[styles.cell, { start, top }]}>
              <Card card={card} onPress={onReflectionCardPress} />
            </View>
          ),
      )}
    </ScrollView>
  );
}

function Card({ card, onPress }: { card: GridCard; onPress: (type: LoggingType) => void }) {
  if (card.type === 'habit') {
    return <JournalCard item={card.item} cardIndex={card.cardIndex} recurringDataLength={card.groupLength} />;
  }
  const press = () => onPress(card.type);
  if (card.type === LoggingType.Mood) return <MoodCard moodType={card.mood} onPress={press} />;
  if (card.type === LoggingType.Note) return <NoteCard noteText={card.note} onPress={press} />;
  return (
    <FeelingsCard
      moodType={card.mood}
      cardType={card.isWide ? 'wide' : 'narrow'}
      contentType={card.type === LoggingType.Feeling ? 'feelings' : 'influenced'}
      data={card.tags}
      onPress={press}
    />
  );
}

const styles = StyleSheet.create({ cell: { position: 'absolute' } });
