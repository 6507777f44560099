import { LumetraText, scaleWidth } from '@orlenta/lumetra';
import { StyleSheet } from 'react-native';

import { Paper } from '../../reflection/Paper';
import { SLOT_SIZES } from '../gridLayout';
import { ReflectionCard } from './ReflectionCard';

export const NoteCard = ({ noteText, onPress }: { noteText: string; onPress: () => void }) => (
  <ReflectionCard
    title="diaryCard_title_text"
    onPress={onPress}
    background={<Paper />}
    style={[SLOT_SIZES.LARGE, styles.card]}
  >
    <LumetraText
      variant="body2Regular"
      hasOwnDirection
      limitLargeScaling
      numberOfLines={8}
      width={scaleWidth(200)}
      margin={{ top: scaleWidth(6) }}
    >
      {noteText}
    </LumetraText>
  </ReflectionCard>
);

const styles = StyleSheet.create({ card: { paddingStart: scaleWidth(56) } });
