import { LumetraText, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { MoodImage, moodNameTextKey, useMoodColors } from '#/components/MoodSummaryCard';
import type { MoodType } from '#/services/journal/reflection';

import { SLOT_SIZES } from '../gridLayout';
import { ReflectionCard } from './ReflectionCard';

const FACE_SIZE = scaleWidth(64);

/** An unknown mood gives a grey card without a face, through which the reflection can still be edited. */
export function MoodCard({ moodType, onPress }: { moodType?: MoodType; onPress: () => void }) {
  const { light } = useMoodColors(moodType);
  return (
    <ReflectionCard
      title="moodCard_title_text"
      onPress={onPress}
      style={[SLOT_SIZES.TALL, { backgroundColor: light }]}
    >
      {moodType !== undefined && <Mood moodType={moodType} />}
    </ReflectionCard>
  );
}

function Mood({ moodType }: { moodType: MoodType }) {
  const { localize } = useLocalization();
  const Face = MoodImage[moodType];
  return (
    <View style={styles.mood}>
      <Face width={FACE_SIZE} height={FACE_SIZE} />
      <LumetraText variant="headline1" alignSelf="stretch" numberOfLines={1} adjustsFontSizeToFit>
        {localize(moodNameTextKey[moodType])}
      </LumetraText>
    </View>
  );
}

const styles = StyleSheet.create({ mood: { flex: 1, justifyContent: 'flex-end', gap: scaleWidth(8) } });
