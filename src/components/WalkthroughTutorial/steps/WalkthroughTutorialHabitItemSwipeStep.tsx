import { scaleHeight, scaleWidth, SCREEN_WIDTH, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { IS_ANDROID, IS_RTL } from '#/constants/AppConstantsIndex';
import { useService } from '#/services/serviceLocator';
import type { Bounds } from '#/services/walkthrough/HighlightedElementClipPathConstructor';

import { Entering } from './parts/Entering';
import { Hand, Pointer } from './parts/Pointer';
import { StepCard } from './parts/StepCard';
import { StepLayer } from './parts/StepLayer';
import { ElementButton, TapAnywhere } from './parts/TapAreas';

interface HabitItemSwipeStepProps {
  layout?: Bounds;
  onCtaButton: () => void;
}

/** A card with a long text, and its distance from the buttons. */
const CARD_SPACE = scaleWidth(290);
const MARGIN = scaleWidth(12);

/** The width between the buttons and the opposite edge of the screen. */
const widthBeside = ({ x, width }: Bounds) => (IS_RTL ? SCREEN_WIDTH - x - width : x) - 2 * MARGIN;

/** Points up at the buttons that a swipe uncovers. */
export function WalkthroughTutorialHabitItemSwipeStep({ layout, onCtaButton }: HabitItemSwipeStepProps) {
  const { localize } = useLocalization();
  const overlayHeight = useService('IHighlightedElementClipPathConstructor').getOverlayHeight();
  const title = localize('walkthrough_editHabit_title_text');
  // In a low window, such as that of a phone on its side, the card stands beside the buttons instead of beneath them.
  const isLow = layout && overlayHeight - layout.y - layout.height < CARD_SPACE;
  const card = (style?: ViewStyle) => (
    <StepCard
      title={title}
      description={localize('walkthrough_editHabit_description_text')}
      rotate={-3}
      onCtaButton={onCtaButton}
      style={style}
    />
  );
  return (
    <StepLayer title={title}>
      {IS_ANDROID && <TapAnywhere onPress={onCtaButton} />}
      {layout && <ElementButton bounds={layout} label={title} onPress={onCtaButton} />}
      <Pointer place={{ top: layout ? layout.y + layout.height : scaleHeight(296) }}>
        <View pointerEvents="none" style={styles.hand}>
          <Hand pointsUp overhang={layout ? layout.width / 2 : scaleWidth(60)} />
        </View>
        <View pointerEvents="box-none" style={styles.card}>
          {!isLow && card()}
        </View>
      </Pointer>
      {isLow && (
        <Entering from={{ y: MARGIN }} durationMs={300} style={styles.beside}>
          {card({ width: widthBeside(layout), padding: scaleWidth(14) })}
        </Entering>
      )}
    </StepLayer>
  );
}

const styles = StyleSheet.create({
  hand: { position: 'absolute', top: 0, end: 0 },
  card: { flex: 1, marginTop: scaleHeight(44), marginStart: scaleWidth(24) },
  beside: { position: 'absolute', start: MARGIN, bottom: MARGIN },
});
