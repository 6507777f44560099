import {
  IcSecurity,
  LumetraText,
  scaleHeight,
  scaleWidth,
  SCREEN_WIDTH,
  useLocalization,
  useScreenBottomDistance,
  VerticalGradient,
} from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { Image } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import { ContractConfirmButton } from '#/components/ContractConfirmButton';
import { mirroredInRtl } from '#/components/mirroredInRtl';
import { IS_ANDROID, IS_SMALL_SCREEN } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';

import type { OnboardingTabProps } from '../OnboardingTabProps';
import { OnboardingTabImages } from '../shared/images';
import { Pledge } from './Pledge';
import { SignaturePad } from './SignaturePad';
import { useSignContract } from './useSignContract';

const TOP_MARGINS = IS_ANDROID ? { small: 48, regular: 68 } : { small: 58, regular: 88 };
const TOP_MARGIN = scaleWidth(IS_SMALL_SCREEN ? TOP_MARGINS.small : TOP_MARGINS.regular);

/** The user signs a pledge. Confetti follows, and the pager goes on by itself. */
export function OnboardingSignContractTab(props: OnboardingTabProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const { top } = useSafeAreaInsets();
  const bottomDistance = useScreenBottomDistance();
  const { hint, confetti, isHintShown, isConfirmed, sign, confirm, onConfettiFinish } =
    useSignContract(props);
  // Read from the prop: a call of `getOnboardingState` would be memoised and miss the signature.
  const { signIn } = props.tabState as { signIn?: boolean };
  const grey = themeValueProvider.getColor('globalUiCoolGray300');
  return (
    <View style={[styles.page, { paddingTop: top + TOP_MARGIN, paddingBottom: bottomDistance }]}>
      <VerticalGradient
        stops={[
          [0, themeValueProvider.getColor('habitPink20')],
          [1, themeValueProvider.getColor('white')],
        ]}
      />
      <View style={styles.contract}>
        <View aria-hidden style={[StyleSheet.absoluteFill, mirroredInRtl]}>
          <Image source={OnboardingTabImages.signInPaper} contentFit="fill" style={StyleSheet.absoluteFill} />
        </View>
        <Pledge />
        <View style={styles.signBlock}>
          <SignaturePad disabled={isHintShown || isConfirmed} onSign={sign} />
          <View style={styles.note}>
            <IcSecurity size="small" color={grey} />
            <LumetraText
              variant="footnote2Regular"
              color={grey}
              alignSelf="center"
              flexShrink={1}
              limitLargeScaling
            >
              {localize('signContractScreen_privacy_text')}
            </LumetraText>
          </View>
          {isHintShown && (
            <View style={[styles.hint, mirroredInRtl]}>
              <LottieAnimation
                ref={hint}
                source={AppAnimations.signInHandAnimation}
                style={styles.animation}
              />
            </View>
          )}
        </View>
      </View>
      <View style={styles.button}>
        <ContractConfirmButton buttonDisabled={signIn} onPress={confirm} />
      </View>
      <View style={styles.confetti}>
        <LottieAnimation
          ref={confetti}
          source={AppAnimations.signInConfetti}
          onAnimationFinish={onConfettiFinish}
          style={styles.animation}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: scaleWidth(20), overflow: 'hidden' },
  contract: {
    flex: 1,
    gap: scaleWidth(12),
    marginHorizontal: scaleWidth(24),
    paddingTop: scaleWidth(30),
    paddingBottom: scaleHeight(30),
    paddingStart: scaleWidth(48),
    paddingEnd: scaleWidth(16),
  },
  signBlock: { gap: scaleWidth(13) },
  note: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(4), paddingStart: scaleWidth(7) },
  hint: {
    position: 'absolute',
    top: -scaleHeight(IS_SMALL_SCREEN ? 24 : 8),
    start: -scaleWidth(24),
    width: SCREEN_WIDTH,
    aspectRatio: 37 / 30,
    pointerEvents: 'none',
  },
  button: { paddingHorizontal: scaleWidth(24) },
  confetti: {
    position: 'absolute',
    bottom: -scaleHeight(50),
    width: SCREEN_WIDTH,
    height: SCREEN_WIDTH,
    pointerEvents: 'none',
  },
  animation: { flex: 1 },
});
