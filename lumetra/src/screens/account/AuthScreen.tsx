import { Image, type ImageProps } from '@orlenta/platform';
import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LumetraContainer } from '../../components/container';
import { useControlName } from '../../components/controlName';
import { LumetraSocialLoginButton } from '../../components/socialLoginButton';
import { IcCircularChevronLeft, IcContact } from '../../icons';
import { LumetraPressable } from '../../primitives';
import { useLocalization, useLumetraTheme } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import type { AuthenticatorId, AuthProvider } from '../../services/authentication/types';
import { useAuthentication } from '../../services/authentication/useAuthentication';
import { useAuthenticationStore } from '../../services/authentication/useAuthenticationStore';
import { useToastsBelowHeader } from '../../toaster/toastPlace';
import { FormPage } from '../parts/FormPage';
import { ScreenDescription, ScreenTitle } from '../parts/texts';
import { LegalFootnote, SignInLine, type LegalLinks } from './parts/links';
import { GuestDataDialog, type GuestDataDialogRef } from './parts/GuestDataDialog';
import { SocialButtons } from './parts/SocialButtons';
import { VeloraLogo } from './parts/VeloraLogo';

export interface AuthScreenProps extends LegalLinks {
  onBackPress: () => void;
  onEmailLoginPress: () => void;
  onSignInPress?: () => void;
  onSocialLoginSuccess?: () => void;
  /** Called by the providers' buttons when the guest has signed up in another tab of the browser. */
  onAlreadyMember?: () => void;
  /** Shows the legal footnote. */
  isContractInformationVisible?: boolean;
  /** Fills the screen behind everything. */
  backgroundImage?: ImageProps['source'];
  /** Replaces the Velora logo. */
  renderLogo?: () => ReactNode;
  /** Replaces the title. */
  TitleComponent?: ReactNode;
  /** Apple, Google and Facebook by default. */
  availableExternalAuthenticators?: readonly AuthProvider[];
}

/** The first step of creating an account: with a provider, or with an e-mail address. */
export function AuthScreen(props: AuthScreenProps) {
  const { localize } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  const nameOf = useControlName();
  const { top } = useSafeAreaInsets();
  const question = useRef<GuestDataDialogRef>(null);
  const { authWithThirdPartyAuthenticator, loadingAuthMethod } = useAuthentication({
    askAboutGuestData: async () => question.current?.ask(),
  });
  const isLoading = loadingAuthMethod !== undefined;
  useToastsBelowHeader('screen');

  const signInWith = async (id: AuthenticatorId) => {
    if (useAuthenticationStore.getState().userInfo?.isRegistered) return props.onAlreadyMember?.();
    if (await authWithThirdPartyAuthenticator(id)) props.onSocialLoginSuccess?.();
  };
  const openSignIn = () => {
    if (!isLoading) props.onSignInPress?.();
  };

  return (
    <LumetraContainer style={[styles.screen, { paddingTop: top }]}>
      {!!props.backgroundImage && (
        <Image
          source={props.backgroundImage}
          contentPosition="bottom"
          accessibilityLabel=""
          style={StyleSheet.absoluteFill}
        />
      )}
      <LumetraPressable accessibilityLabel={nameOf('back')} onPress={props.onBackPress} style={styles.back}>
        <IcCircularChevronLeft
          size="large"
          fillColor={themeValueProvider.getColor('globalUiOpacityLightGray08')}
          color={themeValueProvider.getColor('iconDefaultColor')}
        />
      </LumetraPressable>
      <FormPage footer={<SignInLine onPress={openSignIn} />}>
        <View style={styles.logo}>{props.renderLogo ? props.renderLogo() : <VeloraLogo />}</View>
        {props.TitleComponent ?? (
          <ScreenTitle numberOfLines={1} adjustsFontSizeToFit>
            {localize('registerScreen_title_text')}
          </ScreenTitle>
        )}
        <ScreenDescription>{localize('registerScreen_description_text')}</ScreenDescription>
        <View style={styles.buttons}>
          <SocialButtons
            providers={props.availableExternalAuthenticators}
            loadingAuthMethod={loadingAuthMethod}
            onPress={signInWith}
          />
          <LumetraSocialLoginButton
            icon={<IcContact size="medium" color={themeValueProvider.getColor('globalUiCoolGray800')} />}
            title={localize('registerScreen_mailLogin_text')}
            disabled={isLoading}
            onPress={props.onEmailLoginPress}
          />
        </View>
        {props.isContractInformationVisible && (
          <LegalFootnote onPrivacyPress={props.onPrivacyPress} onTermsOfUsePress={props.onTermsOfUsePress} />
        )}
        <GuestDataDialog ref={question} createsAccount />
      </FormPage>
    </LumetraContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  back: {
    alignSelf: 'flex-start',
    paddingVertical: scaleHeight(12),
    paddingHorizontal: scaleWidth(24),
    // Further out, the focus ring would leave the screen.
    outlineOffset: -2,
  },
  logo: { alignSelf: 'flex-start', marginBottom: scaleHeight(24) },
  buttons: { marginTop: scaleHeight(32), gap: scaleHeight(12) },
});
