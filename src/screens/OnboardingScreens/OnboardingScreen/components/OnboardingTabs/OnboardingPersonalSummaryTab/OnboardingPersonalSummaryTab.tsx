import { LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated, { SlideInDown, SlideInUp } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTypedLumetraTheme } from '#/hooks';

import {
  IN_BETWEEN_ANIMATION_DELAY,
  SLOWING_DOWN,
} from '../../../../components/OnboardingSelection/animations';
import type { OnboardingTabProps } from '../OnboardingTabProps';
import { OnboardingTabImages } from '../shared/images';
import { CENTRED, EmphasisedText } from '../shared/texts';
import { useOnboardingScreenPopupLock } from '../useOnboardingScreenPopupLock';
import { PersonalSummaryCard } from './PersonalSummaryCard';
import { selectedAnswerToPointsMapper } from './selectedAnswerToPointsMapper';
import { TrustBadges } from './TrustBadges';

const CARDS = [
  {
    status: 'fitnessStatus',
    title: 'onboardingScreen_summary_listCard_fitness_text',
    icon: 'peopleAndActivityBiceps',
  },
  {
    status: 'wellnessStatus',
    title: 'onboardingScreen_summary_listCard_wellness_text',
    icon: 'peopleAndActivityLotusPosition',
  },
  {
    status: 'productivityStatus',
    title: 'onboardingScreen_summary_listCard_productivity_text',
    icon: 'peopleAndActivityWriting',
  },
] as const;

const STEP = IN_BETWEEN_ANIMATION_DELAY;
const CARD_TIME = 750;
const HIGHLIGHT_DELAY = 5 * STEP + CARD_TIME;

/** What the answers say about the user. */
export function OnboardingPersonalSummaryTab({
  isTabVisible,
  getOnboardingState,
  footerHeight,
}: OnboardingTabProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const { top } = useSafeAreaInsets();
  const isLocked = useOnboardingScreenPopupLock();
  const summary = selectedAnswerToPointsMapper(getOnboardingState());
  return (
    <View style={styles.page}>
      <Image
        accessibilityLabel=""
        source={OnboardingTabImages.personalSummaryBackgroundImage}
        style={StyleSheet.absoluteFill}
      />
      {isTabVisible && !isLocked && (
        <View
          style={[
            styles.content,
            { paddingTop: top + scaleHeight(72), paddingBottom: footerHeight + scaleHeight(28) },
          ]}
        >
          <View style={styles.cards}>
            <Animated.View entering={SlideInUp.delay(STEP).easing(SLOWING_DOWN)}>
              <LumetraText {...CENTRED} variant="headline1" margin={{ bottom: scaleHeight(12) }}>
                {localize('onboardingScreen_summary_title_text')}
              </LumetraText>
            </Animated.View>
            {CARDS.map(({ status, title, icon }, index) => (
              <Animated.View
                key={status}
                entering={SlideInDown.delay(2 * STEP * (index + 1))
                  .duration(CARD_TIME)
                  .easing(SLOWING_DOWN)}
              >
                <PersonalSummaryCard
                  title={localize(title)}
                  icon={icon}
                  score={summary[status]}
                  animationDelay={HIGHLIGHT_DELAY}
                />
              </Animated.View>
            ))}
          </View>
          <Animated.View entering={SlideInDown.delay(STEP).easing(SLOWING_DOWN)}>
            <EmphasisedText
              textKey="onboardingScreen_summary_bestSelf_title_text"
              variant="headline1"
              numberOfLines={2}
              adjustsFontSizeToFit
              emphasis={{ color: themeValueProvider.getColor('habitGreen100') }}
            />
            <LumetraText
              {...CENTRED}
              variant="body2Regular"
              numberOfLines={2}
              adjustsFontSizeToFit
              margin={{ top: scaleHeight(8), bottom: scaleHeight(24) }}
            >
              {localize('onboardingScreen_summary_bestSelf_description_text')}
            </LumetraText>
            <TrustBadges />
          </Animated.View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  content: { flex: 1, justifyContent: 'space-between', paddingHorizontal: scaleWidth(24) },
  // On their way in they pass over the words below.
  cards: { gap: scaleHeight(12), zIndex: 1 },
});
