/*
 * Stacks illustration components one per section, each inside a full-width View that carries the
 * illustration's name as testID. The scenes table decides both what is shown and in which order:
 * month strips, month backgrounds, then the onboarding pictures. Exports added to the two month
 * modules are picked up by the spreads, while an onboarding picture has to be imported and listed
 * by hand.
 */
import { scaleWidth } from '@orlenta/lumetra';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SvgProps } from 'react-native-svg';

import * as backgrounds from '#/assets/illustrations/MonthBackgroundIllustrations';
import * as strips from '#/assets/illustrations/MonthHeaderIllustrations';
import IntroIllustrator from '#/screens/OnboardingScreens/OnboardingScreen/components/OnboardingTabs/IntroIllustrator';
import FocusJustificationIllustration from '#/screens/OnboardingScreens/OnboardingScreen/components/OnboardingTabs/OnboardingJustificationTabs/FocusJustificationIllustration';
import JustificationEffortsIllustration from '#/screens/OnboardingScreens/OnboardingScreen/components/OnboardingTabs/OnboardingJustificationTabs/JustificationEffortsIllustration';
import JustificationScienceIllustration from '#/screens/OnboardingScreens/OnboardingScreen/components/OnboardingTabs/OnboardingJustificationTabs/JustificationScienceIllustration';
import JustificationSecretIllustration from '#/screens/OnboardingScreens/OnboardingScreen/components/OnboardingTabs/OnboardingJustificationTabs/JustificationSecretIllustration';
import SleepJustificationIllustration from '#/screens/OnboardingScreens/OnboardingScreen/components/OnboardingTabs/OnboardingJustificationTabs/SleepJustificationIllustration';
import WellnessJustificationIllustration from '#/screens/OnboardingScreens/OnboardingScreen/components/OnboardingTabs/OnboardingJustificationTabs/WellnessJustificationIllustration';

import { Page } from '../parts/Page';
import { Section } from '../parts/Section';

/**
 * Later entries win when names collide: an export of backgrounds would silently replace one of
 * strips that has the same name, and that strip would vanish from the page. Names therefore have
 * to be unique across both modules and the list below.
 */
const scenes: Record<string, ComponentType<SvgProps>> = {
  ...strips,
  ...backgrounds,
  FocusJustificationIllustration,
  JustificationEffortsIllustration,
  JustificationScienceIllustration,
  JustificationSecretIllustration,
  SleepJustificationIllustration,
  WellnessJustificationIllustration,
  IntroIllustrator,
};

/** The pictures of the months and of the onboarding, each in its own size. */
export default function Scenes() {
  // The name is used three times, as React key, as title and as testID, so renaming an export also
  // changes the identifier by which its View is found.
  return (
    <Page>
      {Object.entries(scenes).map(([name, Scene]) => (
        <Section key={name} title={name}>
          <View testID={name} style={styles.edgeToEdge}>
            <Scene />
          </View>
        </Section>
      ))}
    </Page>
  );
}

/**
 * The width of 375 and the start margin of -16 belong together: the View then reaches from -16 to
 * 359, which is 16 beyond each edge of a 343-wide column. Changing one without the other shifts
 * the scene sideways.
 */
const styles = StyleSheet.create({ edgeToEdge: { width: scaleWidth(375), marginStart: scaleWidth(-16) } });
