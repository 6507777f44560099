import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';

import { Screens } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';
import * as Registry from '#/screens/registry';

import { NavigationHeader } from '../NavigationHeader';
import { cardStyle } from './cardStyle';
import { CardTransitions, SYSTEM_TRANSITION } from './cardTransitions';
import { screenLayout } from './screenLayout';

const Stack = createStackNavigator();

/** The stack for users who are signed out or have not completed onboarding. */
export function ExternalStack() {
  const { themeValueProvider } = useTypedLumetraTheme();
  const common: StackNavigationOptions = {
    ...SYSTEM_TRANSITION,
    headerMode: 'screen',
    headerShown: false,
    header: NavigationHeader,
    cardStyle: cardStyle(themeValueProvider.getColor('globalUiOpacityWhite')),
  };

  return (
    <Stack.Navigator screenLayout={screenLayout} screenOptions={common}>
      <Stack.Screen name={Screens.ONBOARDING_WELCOME} component={Registry.OnboardingWelcomeScreen} />
      <Stack.Screen
        name={Screens.ONBOARDING_CREATE_PLAN}
        component={Registry.OnboardingCreatePlanScreen}
        options={{ gestureEnabled: false, ...CardTransitions.verticalSlide }}
      />
      <Stack.Screen name={Screens.ONBOARDING} component={Registry.OnboardingScreen} />
      <Stack.Screen
        name={Screens.SIGN_IN_EXTERNAL}
        component={Registry.SignInScreen}
        options={{ headerShown: true }}
      />
      <Stack.Screen
        name={Screens.FORGOT_PASSWORD}
        component={Registry.ForgotPasswordScreen}
        options={{ headerShown: true }}
      />
      <Stack.Screen name={Screens.CONFIRM_EMAIL} component={Registry.ConfirmEmailScreen} />
      <Stack.Screen
        name={Screens.TERMS_WEB_VIEW}
        component={Registry.TermsWebViewScreen}
        options={{ headerShown: true }}
      />
      <Stack.Screen
        name={Screens.PRIVACY_WEB_VIEW}
        component={Registry.PrivacyWebViewScreen}
        options={{ headerShown: true }}
      />
      <Stack.Screen
        name={Screens.ONBOARDING_NOTIFICATION_PERMISSION}
        component={Registry.OnboardingAllowNotificationsScreen}
        options={CardTransitions.verticalSlide}
      />
      <Stack.Screen
        name={Screens.ONBOARDING_RATE_US_SCREEN}
        component={Registry.OnboardingRateUsScreen}
        options={CardTransitions.verticalSlide}
      />
    </Stack.Navigator>
  );
}
