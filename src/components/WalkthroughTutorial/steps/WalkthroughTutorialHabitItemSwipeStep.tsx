import { scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { IS_ANDROID } from '#/constants/AppConstantsIndex';
import type { Bounds } from '#/services/walkthrough/HighlightedElementClipPathConstructor';

import { Hand, Pointer } from './parts/Pointer';
import { StepCard } from './parts/StepCard';
import { StepLayer } from './parts/StepLayer';
import { ElementButton, TapAnywhere } from './parts/TapAreas';

interface HabitItemSwipeStepProps {
  layout?: Bounds;
  onCtaButton: () => void;
}

/** Points up at the buttons that a swipe uncovers. */
export function WalkthroughTutorialHabitItemSwipeStep({ layout, onCtaButton }: HabitItemSwipeStepProps) {
  const { localize } = useLocalization();
  const title = localize('walkthrough_editHabit_title_text');
  return (
    <StepLayer title={title}>
      {IS_ANDROID && <TapAnywhere onPress={onCtaButton} />}
      {layout && <ElementButton bounds={layout} label={title} onPress={onCtaButton} />}
      <Pointer place={{ top: layout ? layout.y + layout.height : scaleHeight(296) }}>
        <View pointerEvents="none" style={styles.hand}>
          <Hand pointsUp overhang={layout ? layout.width / 2 : scaleWidth(60)} />
        </View>
        <View pointerEvents="box-none" style={styles.card}>
          <StepCard
            title={title}
            description={localize('walkthrough_editHabit_description_text')}
            rotate={-3}
            onCtaButton={onCtaButton}
          />
        </View>
      </Pointer>
    </StepLayer>
  );
}

const styles = StyleSheet.create({
  hand: { position: 'absolute', top: 0, end: 0 },
  card: { flex: 1, marginTop: scaleHeight(44), marginStart: scaleWidth(24) },
});
