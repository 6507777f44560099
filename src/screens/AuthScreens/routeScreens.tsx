import {
  AuthScreen as LumetraAuthScreen,
  ChangePasswordScreen as LumetraChangePasswordScreen,
  ConfirmEmailScreen as LumetraConfirmEmailScreen,
  ForgotPasswordScreen as LumetraForgotPasswordScreen,
  LumetraPubSub,
  PersonChangedPubSubData,
  scaleWidth,
  SignInScreen as LumetraSignInScreen,
  SignUpScreen as LumetraSignUpScreen,
} from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { pictures } from '#/assets/pictures';
import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation, useQelRoute } from '#/hooks';
import { closeRoute } from '#/navigation/NavigationFunctions';
import { logEvent } from '#/services/events/logEvent';
import { useIsRegistered } from '#/services/user/membership';
import appIcon from '#/startup/SplashScreen/assets/OrlentaIcon.svg';
import { useAppStore, useUserStore } from '#/stores';

import { useAccountFlow, useAvailableProviders } from './accountFlow';

/**
 * A link or the browser's history can bring a member to a form that is for guests. Right after a sign-in the account's
 * record may still be loading. Whoever becomes a member by this form stays in its flow.
 */
function useLeaveIfMember(leave: () => void): void {
  const isRegistered = useIsRegistered();
  const hasChecked = useRef(false);
  const onKnown = useEffectEvent(() => {
    if (hasChecked.current) return;
    hasChecked.current = true;
    if (isRegistered) leave();
  });
  useEffect(() => {
    if (isRegistered !== undefined) onKnown();
  }, [isRegistered]);
}

const isOnboarded = () => useUserStore.getState().userSummary?.onboardingCompleted === true;

export function AuthScreen() {
  const navigation = useQelNavigation();
  const { params, finish } = useAccountFlow();
  useLeaveIfMember(finish);
  const providers = useAvailableProviders();
  return (
    <LumetraAuthScreen
      backgroundImage={pictures.authScreenBackground}
      renderLogo={() => <Image source={appIcon} accessibilityLabel="" style={styles.appIcon} />}
      availableExternalAuthenticators={providers}
      onBackPress={navigation.goBack}
      onAlreadyMember={finish}
      onSocialLoginSuccess={() => isOnboarded() && navigation.goBack()}
      onEmailLoginPress={() => navigation.navigate(Screens.SIGN_UP, params)}
      onSignInPress={() => navigation.navigate(Screens.SIGN_IN_INTERNAL, params)}
    />
  );
}

/**
 * The address that the forms take along from one to the next, until somebody has signed in or up. It is no route
 * parameter, because a browser would show it in the URL and keep it in its history.
 */
const typed = { email: '' };
LumetraPubSub.subscribe(PersonChangedPubSubData.token, () => (typed.email = ''));

export function SignInScreen() {
  const navigation = useQelNavigation();
  const { name } = useQelRoute();
  const { finish } = useAccountFlow();
  const providers = useAvailableProviders();
  useLeaveIfMember(finish);

  /** A link can open this screen over the questions, which hold the guest's answers. */
  const startQuestions = () => {
    const { routes } = navigation.getState();
    const beneath = routes.slice(
      1,
      routes.findIndex((route) => route.name === name),
    );
    beneath.forEach(({ key }) => closeRoute(key));
    // Otherwise the welcome screen, which nobody has seen yet, would lead from the first step back to the questions.
    useAppStore.setState({ screenAfterSignIn: undefined });
    navigation.replace(Screens.ONBOARDING);
  };

  const onSignedIn = () => {
    typed.email = '';
    // When the account needs the other stack, the root changes to it by itself.
    if (name === Screens.SIGN_IN_INTERNAL) {
      if (isOnboarded()) finish();
    } else if (!isOnboarded()) startQuestions();
  };
  return (
    <LumetraSignInScreen
      figure={pictures.signInBeaver}
      ground={pictures.formGround}
      defaultEmail={typed.email}
      availableExternalAuthenticators={providers}
      onForgotPasswordPress={(email) => {
        typed.email = email;
        navigation.navigate(Screens.FORGOT_PASSWORD);
      }}
      onAuthSuccess={onSignedIn}
    />
  );
}

export function SignUpScreen() {
  const navigation = useQelNavigation();
  const { params, finish } = useAccountFlow();
  useLeaveIfMember(finish);
  return (
    <LumetraSignUpScreen
      figure={pictures.signUpBeaver}
      ground={pictures.formGround}
      onAlreadyMember={finish}
      onSignInPress={(email) => {
        typed.email = email;
        navigation.navigate(Screens.SIGN_IN_INTERNAL, params);
      }}
      onSignUpSuccess={() => {
        typed.email = '';
        navigation.navigate(Screens.CONFIRM_EMAIL, params);
      }}
    />
  );
}

export function ConfirmEmailScreen() {
  const { finish } = useAccountFlow();
  return (
    <LumetraConfirmEmailScreen
      figure={pictures.noticeBeaver}
      ground={pictures.formGround}
      iconFillColorKey="tertiaryColor"
      onContinuePress={finish}
    />
  );
}

export function ForgotPasswordScreen() {
  const navigation = useQelNavigation();
  return (
    <LumetraForgotPasswordScreen
      figure={pictures.forgotPasswordBeaver}
      successFigure={pictures.noticeBeaver}
      ground={pictures.formGround}
      defaultEmail={typed.email}
      onBackPress={() => {
        // The button is called "Back to home": Today, or the welcome screen for somebody who is signed out.
        navigation.popToTop();
        navigation.navigate(Screens.TODAY);
      }}
    />
  );
}

export function ChangePasswordScreen() {
  const navigation = useQelNavigation();
  return (
    <LumetraChangePasswordScreen
      figure={pictures.changePasswordBeaver}
      ground={pictures.formGround}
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
