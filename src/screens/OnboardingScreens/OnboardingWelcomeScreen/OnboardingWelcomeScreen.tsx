import {
  LumetraButton,
  LumetraParsedText,
  LumetraStatusBar,
  patternOf,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useScreenBottomDistance,
  VerticalGradient,
} from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';

import { pictures, proportions } from '#/assets/pictures';
import { useTypedLumetraTheme } from '#/hooks';

import { OnboardingSocialProof } from './OnboardingSocialProof';
import { useOnboardingWelcomeScreen } from './useOnboardingWelcomeScreen';
import { WelcomeBadge } from './WelcomeBadge';

const BADGES = [
  'welcomeScreen_badge_featuredApp_text',
  'welcomeScreen_badge_userChoice_text',
  'welcomeScreen_badge_favoriteApp_text',
] as const;

/** What a new user sees first. */
export default function OnboardingWelcomeScreen() {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const bottomDistance = useScreenBottomDistance();
  const { isStarting, offersSignIn, onGetStartedPress, onSignInPress } = useOnboardingWelcomeScreen();
  const white = themeValueProvider.getColor('globalUiOpacityWhite');
  return (
    <View style={[styles.screen, { backgroundColor: white }]}>
      <LumetraStatusBar />
      <Image
        accessibilityLabel=""
        source={pictures.welcomeBackground}
        style={[styles.picture, { backgroundColor: themeValueProvider.getColor('habitBlue20') }]}
      />
      <View style={[styles.footer, { paddingBottom: bottomDistance, backgroundColor: white }]}>
        <VerticalGradient
          stops={[
            [0, themeValueProvider.getColor('transparentWhite')],
            [1, white],
          ]}
          style={styles.fade}
        />
        <OnboardingSocialProof />
        <View style={styles.badges}>
          {BADGES.map((title) => (
            <WelcomeBadge key={title} title={localize(title)} />
          ))}
        </View>
        <LumetraButton
          size="large"
          title={localize('welcomeScreen_button_text')}
          loading={isStarting}
          onPress={() => void onGetStartedPress()}
        />
        {offersSignIn && (
          <LumetraParsedText
            variant="body2Regular"
            alignSelf="center"
            textAlign="center"
            childrenProps={{ suppressHighlighting: true }}
            parse={[
              {
                pattern: patternOf(localize('welcomeScreen_member_action_text')),
                style: { color: themeValueProvider.getColor('habitGreen100') },
                onPress: onSignInPress,
              },
            ]}
          >
            {localize('welcomeScreen_member_text')}
          </LumetraParsedText>
        )}
      </View>
    </View>
  );
}

const FADE_HEIGHT = scaleHeight(88);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  picture: { width: '100%', aspectRatio: proportions.welcomeBackground },
  footer: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    gap: scaleHeight(20),
    paddingHorizontal: scaleWidth(24),
  },
  // Overlaps by one pixel to avoid a hairline gap.
  fade: { position: 'absolute', top: 1 - FADE_HEIGHT, start: 0, end: 0, height: FADE_HEIGHT },
  badges: { flexDirection: 'row', justifyContent: 'space-between', gap: scaleWidth(8) },
});
