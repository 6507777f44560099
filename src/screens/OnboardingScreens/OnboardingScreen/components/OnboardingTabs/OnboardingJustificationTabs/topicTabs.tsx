import { type LumetraColorKey, scaleHeight } from '@orlenta/lumetra';
import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

import type { OnboardingTab } from '../OnboardingTabProps';
import { ScrollingPage } from '../shared/ScrollingPage';
import { Explanation, type ExplanationProps } from './Explanation';
import FocusJustificationIllustration from './FocusJustificationIllustration';
import { PageHead } from './PageHead';
import SleepJustificationIllustration from './SleepJustificationIllustration';
import WellnessJustificationIllustration from './WellnessJustificationIllustration';

interface Topic extends ExplanationProps {
  Illustration: ComponentType;
  pageColor: LumetraColorKey;
}

/** A page on the topic of the question before it. */
function createTopicTab({ Illustration, pageColor, ...texts }: Topic): OnboardingTab {
  return function OnboardingTopicTab({ isTabVisible, footerHeight }) {
    const { themeValueProvider } = useTypedLumetraTheme();
    return (
      <ScrollingPage footerHeight={footerHeight} backgroundColor={themeValueProvider.getColor(pageColor)}>
        <PageHead Illustration={Illustration} />
        {isTabVisible && <Explanation {...texts} style={styles.texts} />}
      </ScrollingPage>
    );
  };
}

export const OnboardingSleepJustificationTab = createTopicTab({
  Illustration: SleepJustificationIllustration,
  pageColor: 'habitPurple10',
  emphasisColor: 'habitPurple100',
  title: 'onboardingScreen_justification_enoughSleep_title_text',
  description: 'onboardingScreen_justification_enoughSleep_description_text',
});

export const OnboardingFocusJustificationTab = createTopicTab({
  Illustration: FocusJustificationIllustration,
  pageColor: 'habitOrange10',
  emphasisColor: 'habitOrange100',
  title: 'onboardingScreen_justification_focus_title_text',
  description: 'onboardingScreen_justification_focus_description_text',
});

export const OnboardingWellnessJustificationTab = createTopicTab({
  Illustration: WellnessJustificationIllustration,
  pageColor: 'habitBlue10',
  emphasisColor: 'habitBlue100',
  title: 'onboardingScreen_justification_withYou_title_text',
  description: 'onboardingScreen_justification_withYou_description_text',
});

const styles = StyleSheet.create({
  texts: { flexGrow: 1, justifyContent: 'center', paddingTop: scaleHeight(12) },
});
