import { scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { IS_SMALL_SCREEN } from '#/constants/AppConstantsIndex';
import type { Bounds } from '#/services/walkthrough/HighlightedElementClipPathConstructor';

import { Hand, Pointer } from './parts/Pointer';
import { StepCard } from './parts/StepCard';
import { StepLayer } from './parts/StepLayer';

interface RoutinesStepProps {
  layout?: Bounds;
  /** The cards, which take the taps and the keyboard focus themselves. */
  cardsRef?: RefObject<View | null>;
}

/** Points up at the routines' cards and blocks the taps above and below them. Without bounds it blocks none. */
export function WalkthroughTutorialRoutinesStep({ layout, cardsRef }: RoutinesStepProps) {
  const { localize } = useLocalization();
  const title = localize('walkthrough_preset_title_text');
  const bottom = (layout?.y ?? scaleWidth(308)) + (IS_SMALL_SCREEN ? 0 : scaleHeight(36));
  return (
    <StepLayer title={title} focusRef={cardsRef}>
      {layout && (
        <>
          <View collapsable={false} style={{ height: layout.y }} />
          <View collapsable={false} style={[styles.below, { top: layout.y + layout.height }]}>
            <View collapsable={false} style={styles.lowerEdge} />
          </View>
        </>
      )}
      <Pointer place={{ bottom }}>
        <StepCard
          title={title}
          description={localize('walkthrough_preset_description_text')}
          rotate={-3}
          style={styles.card}
        />
        <Hand pointsUp width={scaleWidth(154)} overhang={scaleWidth(16)} />
      </Pointer>
    </StepLayer>
  );
}

const styles = StyleSheet.create({
  below: StyleSheet.absoluteFill,
  lowerEdge: { alignSelf: 'center', width: scaleWidth(64), height: scaleWidth(32), top: -scaleWidth(22) },
  // The padding keeps the text clear of the hand, which lies over the card's end.
  card: { position: 'absolute', top: scaleHeight(24), end: scaleWidth(78), paddingEnd: scaleWidth(48) },
});
