import { scaleWidth } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { useMoodColors } from '#/components/MoodSummaryCard';
import type { MoodType } from '#/services/journal/reflection';

import type { ReflectionTag } from '../../reflection/ReflectionTag';
import { TiltedTags } from '../../reflection/TagItem';
import { SLOT_SIZES } from '../gridLayout';
import { ReflectionCard } from './ReflectionCard';

/** As many as the reflection's screens let users pick. Two devices or accounts together can have more. */
const USUAL_TAGS = 3;

interface FeelingsCardProps {
  moodType?: MoodType;
  /** "narrow" is half as high, and cuts its one row of chips off at the edge. */
  cardType: 'wide' | 'narrow';
  contentType: 'feelings' | 'influenced';
  data: readonly ReflectionTag[];
  onPress: () => void;
}

export function FeelingsCard({ moodType, cardType, contentType, data, onPress }: FeelingsCardProps) {
  const { light, accent } = useMoodColors(moodType);
  const isWide = cardType === 'wide';
  return (
    <ReflectionCard
      title={contentType === 'feelings' ? 'feelingsCard_title_text' : 'influencedCard_title_text'}
      onPress={onPress}
      style={[isWide ? SLOT_SIZES.LARGE : SLOT_SIZES.FLAT, { backgroundColor: light }]}
    >
      <View
        style={[styles.tags, isWide && styles.wrapped, isWide && data.length > USUAL_TAGS && styles.crowded]}
      >
        <TiltedTags tags={data} color={accent} />
      </View>
    </ReflectionCard>
  );
}

const styles = StyleSheet.create({
  tags: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    columnGap: scaleWidth(6),
    rowGap: scaleWidth(12),
  },
  wrapped: { flexWrap: 'wrap', alignContent: 'flex-end' },
  // Keeps clear of the title; what does not fit is cut off at the card's lower edge.
  crowded: { alignContent: 'flex-start', rowGap: scaleWidth(6), marginTop: scaleWidth(8) },
});
