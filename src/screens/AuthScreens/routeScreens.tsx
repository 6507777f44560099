import {
  AuthScreen as LumetraAuthScreen,
  ChangePasswordScreen as LumetraChangePasswordScreen,
  ConfirmEmailScreen as LumetraConfirmEmailScreen,
  ForgotPasswordScreen as LumetraForgotPasswordScreen,
  scaleWidth,
  SignInScreen as LumetraSignInScreen,
  SignUpScreen as LumetraSignUpScreen,
} from '@orlenta/lumetra';
import { Image } from 'expo-image';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import authScreenBackground from '#/assets/pictures/authScreenBackground.svg';
import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation, useQelRoute } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';
import appIcon from '#/startup/SplashScreen/assets/OrlentaIcon.svg';
import { useAuthenticationStore, useUserStore } from '#/stores';

import { useAccountFlow, useAvailableProviders } from './accountFlow';

export function AuthScreen() {
  const navigation = useQelNavigation();
  const { params } = useAccountFlow();
  const providers = useAvailableProviders();
  return (
    <LumetraAuthScreen
      backgroundImage={authScreenBackground}
      renderLogo={() => <Image source={appIcon} accessibilityLabel="" style={styles.appIcon} />}
      availableExternalAuthenticators={providers}
      onBackPress={navigation.goBack}
      onSocialLoginSuccess={navigation.goBack}
      onEmailLoginPress={() => navigation.navigate(Screens.SIGN_UP, params)}
      onSignInPress={() => navigation.navigate(Screens.SIGN_IN_INTERNAL, params)}
    />
  );
}

export function SignInScreen() {
  const navigation = useQelNavigation();
  const { name } = useQelRoute();
  const { finish } = useAccountFlow();
  const providers = useAvailableProviders();

  const onSignedIn = () => {
    // For an account that is set up, the root changes to the signed-in stack by itself.
    const isOnboarded = useUserStore.getState().userSummary?.onboardingCompleted;
    if (name === Screens.SIGN_IN_INTERNAL) finish();
    else if (!isOnboarded) navigation.replace(Screens.ONBOARDING);
  };
  return (
    <LumetraSignInScreen
      availableExternalAuthenticators={providers}
      onForgotPasswordPress={() => navigation.navigate(Screens.FORGOT_PASSWORD)}
      onAuthSuccess={onSignedIn}
    />
  );
}

export function SignUpScreen() {
  const navigation = useQelNavigation();
  const { params, finish } = useAccountFlow();
  // A link or the browser's history can bring a member here, for whom the form does nothing.
  const leaveIfMember = useEffectEvent(() => {
    if (useAuthenticationStore.getState().userInfo?.isRegistered) finish();
  });
  useEffect(() => leaveIfMember(), []);
  return (
    <LumetraSignUpScreen
      onSignInPress={() => navigation.navigate(Screens.SIGN_IN_INTERNAL, params)}
      onSignUpSuccess={() => navigation.navigate(Screens.CONFIRM_EMAIL, params)}
    />
  );
}

export function ConfirmEmailScreen() {
  const { finish } = useAccountFlow();
  return <LumetraConfirmEmailScreen iconFillColorKey="tertiaryColor" onContinuePress={finish} />;
}

export function ForgotPasswordScreen() {
  const navigation = useQelNavigation();
  return <LumetraForgotPasswordScreen onBackPress={() => navigation.goBack()} />;
}

export function ChangePasswordScreen() {
  const navigation = useQelNavigation();
  return (
    <LumetraChangePasswordScreen
      onClosePress={() => navigation.goBack()}
      onChangePasswordSuccess={() => {
        logEvent(Events.PROFILE_EDIT);
        navigation.goBack();
      }}
    />
  );
}

const styles = StyleSheet.create({
  appIcon: { width: scaleWidth(48), height: scaleWidth(48), borderRadius: scaleWidth(11) },
});
