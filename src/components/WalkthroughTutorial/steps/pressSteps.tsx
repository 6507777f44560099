import {
  type LocalizationKey,
  LumetraText,
  LumetraTouchable,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';

import { IS_ANDROID } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';
import { useService } from '#/services/serviceLocator';
import type { Bounds } from '#/services/walkthrough/HighlightedElementClipPathConstructor';

import { Hand, Pointer, type Side } from './parts/Pointer';
import { StepCard } from './parts/StepCard';
import { StepLayer } from './parts/StepLayer';
import { ElementButton, TapAnywhere } from './parts/TapAreas';

/** Lengths are in design units. */
interface Design {
  title: LocalizationKey;
  description: LocalizationKey;
  /** The name of the highlighted control. */
  label: LocalizationKey;
  side: Side;
  /** Between the hand and the element. */
  gap: number;
  handOverhang: number;
  handRotation: number;
  /** How far the card lies under the hand, and above the hand's lower edge. */
  cardOverlap: number;
  cardLift: number;
  /** On Android a tap anywhere below this line counts. */
  tapTop?: ViewStyle['top'];
}

const DISCOVER: Design = {
  title: 'walkthrough_discover_title_text',
  description: 'walkthrough_discover_description_text',
  label: 'tabBar_discover_text_UC',
  side: 'end',
  gap: 14,
  handOverhang: 62,
  handRotation: -10.68,
  cardOverlap: 67,
  cardLift: 64,
};
const CALENDAR: Design = {
  title: 'walkthrough_calendar_title_text',
  description: 'walkthrough_keepFollowing_description_text',
  label: 'tabBar_calendar_text_UC',
  side: 'start',
  gap: 12,
  handOverhang: 64,
  handRotation: -10.68,
  cardOverlap: 66,
  cardLift: 72,
};
const ADD_TO_ROUTINE: Design = {
  title: 'walkthrough_newRoutine_title_text',
  description: 'walkthrough_newRoutine_description_text',
  label: 'discoverScreen_article_addToRoutineButton_text',
  side: 'end',
  gap: 12,
  handOverhang: 78,
  handRotation: -10.68,
  cardOverlap: 40,
  cardLift: 32,
};
const SAVE_ROUTINE: Design = {
  ...ADD_TO_ROUTINE,
  title: 'walkthrough_saveRoutine_title_text',
  description: 'walkthrough_saveRoutine_description_text',
  label: 'editRoutineSheet_saveButton_text',
  gap: 0,
  handOverhang: 68,
  handRotation: -10,
  tapTop: '50%',
};

/** How far above the bottom of the screen an element without bounds is assumed to begin. */
const ASSUMED_ELEMENT_HEIGHT = scaleHeight(99);

interface PressStepProps {
  design: Design;
  layout?: Bounds;
  onPress: () => void;
  children?: ReactNode;
}

/** Points down at a control at the bottom of the screen and waits for a press on it. */
function PressStep({ design, layout, onPress, children }: PressStepProps) {
  const { localize } = useLocalization();
  const overlayHeight = useService('IHighlightedElementClipPathConstructor').getOverlayHeight();
  const { side } = design;
  const isAtEnd = side === 'end';
  const title = localize(design.title);
  const bottom = (layout ? overlayHeight - layout.y : ASSUMED_ELEMENT_HEIGHT) + scaleWidth(design.gap);
  return (
    <StepLayer title={title}>
      <Pointer side={side} place={{ bottom }}>
        <StepCard
          title={title}
          // Some translations separate their paragraphs by several blank lines.
          description={localize(design.description).replace(/\s*\n\s*/g, '\n\n')}
          rotate={isAtEnd ? -3 : 3}
          alignSelf={isAtEnd ? 'flex-start' : 'flex-end'}
          textAlign={isAtEnd ? 'left' : 'right'}
          style={{
            [isAtEnd ? 'marginEnd' : 'marginStart']: -scaleWidth(design.cardOverlap),
            marginBottom: scaleWidth(design.cardLift),
          }}
        />
        <Hand side={side} overhang={scaleWidth(design.handOverhang)} rotate={design.handRotation} />
      </Pointer>
      {IS_ANDROID && <TapAnywhere top={design.tapTop} onPress={onPress} />}
      <ElementButton bounds={layout} label={localize(design.label)} onPress={onPress} />
      {children}
    </StepLayer>
  );
}

export const WalkthroughTutorialClickDiscoverStep = (props: {
  layout?: Bounds;
  onDiscoverPress: () => void;
}) => <PressStep design={DISCOVER} layout={props.layout} onPress={props.onDiscoverPress} />;

export const WalkthroughTutorialClickCalendarStep = (props: {
  layout?: Bounds;
  onCalendarPress: () => void;
}) => <PressStep design={CALENDAR} layout={props.layout} onPress={props.onCalendarPress} />;

export const WalkthroughTutorialAddToMyRoutineButtonStep = (props: {
  layout?: Bounds;
  onAddToRoutineButton: () => void;
}) => <PressStep design={ADD_TO_ROUTINE} layout={props.layout} onPress={props.onAddToRoutineButton} />;

interface RoutineSaveStepProps {
  layout?: Bounds;
  onRoutineSaveButton: () => void;
  onSkipButton?: () => void;
}

export function WalkthroughTutorialRoutineSaveButtonStep({
  layout,
  onRoutineSaveButton,
  onSkipButton,
}: RoutineSaveStepProps) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  return (
    <PressStep design={SAVE_ROUTINE} layout={layout} onPress={onRoutineSaveButton}>
      {onSkipButton && (
        <LumetraTouchable
          opacity={0.8}
          onPress={onSkipButton}
          style={[styles.skip, { backgroundColor: getColor('globalUiCoolGray50') }]}
        >
          <LumetraText variant="ctaRegular" color={getColor('globalUiCoolGray800')}>
            {localize('walkthrough_skipButton_text')}
          </LumetraText>
        </LumetraTouchable>
      )}
    </PressStep>
  );
}

const styles = StyleSheet.create({
  skip: {
    alignSelf: 'center',
    marginTop: scaleHeight(72),
    paddingVertical: scaleWidth(8),
    paddingHorizontal: scaleWidth(16),
    borderRadius: scaleWidth(8),
  },
});
