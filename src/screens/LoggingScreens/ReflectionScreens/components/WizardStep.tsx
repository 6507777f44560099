import {
  type LocalizationKey,
  LumetraButton,
  LumetraStatusBar,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useScreenBottomDistance,
} from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useMoodColors } from '#/components/MoodSummaryCard';
import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';
import type { MoodType } from '#/services/journal/reflection';

import { Header } from './Header';

interface WizardStepProps {
  /** Colours the screen. */
  mood: MoodType | undefined;
  backButtonActive?: boolean;
  button?: { title: LocalizationKey; onPress: () => void; loading?: boolean };
  children: ReactNode;
}

/** The frame of a step: header, centred content that scrolls where it does not fit, and a button at the bottom. */
export function WizardStep({ mood, backButtonActive, button, children }: WizardStepProps) {
  const navigation = useQelNavigation();
  const { localize } = useLocalization();
  const { light } = useMoodColors(mood);
  const bottom = useScreenBottomDistance();

  return (
    <View style={[styles.step, { backgroundColor: light, paddingBottom: bottom }]}>
      <LumetraStatusBar barStyle="light-content" />
      <Header
        backgroundColor={light}
        backButtonActive={backButtonActive}
        onRightButton={navigation.closeFlow}
      />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      {button && (
        <LumetraButton
          {...button}
          title={localize(button.title)}
          size="large"
          numberOfLines={1}
          adjustsFontSizeToFit
          margin={{ horizontal: scaleWidth(24) }}
        />
      )}
    </View>
  );
}

export function Question({ title, hint }: { title: LocalizationKey; hint?: LocalizationKey }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  return (
    <View style={styles.question}>
      <View accessible role="heading" aria-level={2}>
        <LumetraText variant={hint ? 'headline2' : 'headline1'} alignSelf="center" textAlign="center">
          {localize(title)}
        </LumetraText>
      </View>
      {hint && (
        <LumetraText
          variant="body2Regular"
          alignSelf="center"
          textAlign="center"
          color={themeValueProvider.getColor('globalUiCoolGray500')}
        >
          {localize(hint)}
        </LumetraText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  step: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'center', gap: scaleHeight(32), paddingVertical: scaleHeight(16) },
  question: { gap: scaleHeight(6), marginHorizontal: scaleWidth(32) },
});
