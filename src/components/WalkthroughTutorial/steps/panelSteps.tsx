import {
  LumetraButton,
  LumetraText,
  scaleWidth,
  useLocalization,
  useScreenBottomDistance,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import WelcomeStepBeaver from '#/assets/illustrations/Walkthrough/WelcomeStepBeaver';
import { IS_ANDROID } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';

import { mirroredInRtl } from '../../mirroredInRtl';
import { Entering } from './parts/Entering';
import { StepLayer } from './parts/StepLayer';
import { TapAnywhere } from './parts/TapAreas';

const BORDER = scaleWidth(1.5);
const MASCOT_WIDTH = scaleWidth(327);
const MASCOT_HEIGHT = (MASCOT_WIDTH * 787) / 1090;

/** A panel at the bottom of the screen, with the mascot sitting on its edge. */
function PanelStep({ texts, onPress }: { texts: 'start' | 'thanks'; onPress: () => void }) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  const paddingBottom = useScreenBottomDistance();
  const title = localize(`walkthrough_${texts}_title_text`);
  const colors = { borderColor: getColor('habitYellow100'), backgroundColor: getColor('habitYellow10') };
  return (
    <StepLayer title={title}>
      {IS_ANDROID && <TapAnywhere onPress={onPress} />}
      <Entering from={{ y: scaleWidth(24) }} durationMs={300} style={styles.place}>
        <View aria-hidden pointerEvents="none" style={[styles.mascot, mirroredInRtl]}>
          <WelcomeStepBeaver width={MASCOT_WIDTH} height="100%" />
        </View>
        <View pointerEvents="box-none" style={[styles.panel, colors, { paddingBottom }]}>
          <View pointerEvents="none" style={styles.texts}>
            <LumetraText variant="headline1" alignSelf="center" textAlign="center" limitLargeScaling>
              {title}
            </LumetraText>
            <LumetraText
              variant="body1Medium"
              alignSelf="center"
              textAlign="center"
              color={getColor('globalUiCoolGray500')}
              margin={{ top: scaleWidth(12) }}
              limitLargeScaling
            >
              {localize(`walkthrough_${texts}_description_text`)}
            </LumetraText>
          </View>
          <LumetraButton
            size="large"
            title={localize(`walkthrough_${texts}_button_text`)}
            onPress={onPress}
          />
        </View>
      </Entering>
    </StepLayer>
  );
}

export const WalkthroughTutorialWelcomeStep = ({ onStartPress }: { onStartPress: () => void }) => (
  <PanelStep texts="start" onPress={onStartPress} />
);

export const WalkthroughTutorialThanksStep = ({ onFinishPress }: { onFinishPress: () => void }) => (
  <PanelStep texts="thanks" onPress={onFinishPress} />
);

const styles = StyleSheet.create({
  // The border shows at the top only.
  place: {
    position: 'absolute',
    top: 0,
    start: -BORDER,
    end: -BORDER,
    bottom: -BORDER,
    justifyContent: 'flex-end',
  },
  // In a low window it is as high as the panel lets it be.
  mascot: {
    zIndex: 1,
    flexShrink: 1,
    height: MASCOT_HEIGHT,
    alignSelf: 'center',
    marginBottom: -scaleWidth(26.1),
  },
  texts: { marginBottom: scaleWidth(36) },
  panel: {
    borderWidth: BORDER,
    borderTopStartRadius: scaleWidth(24),
    borderTopEndRadius: scaleWidth(24),
    paddingTop: scaleWidth(24),
    paddingHorizontal: scaleWidth(24),
  },
});
