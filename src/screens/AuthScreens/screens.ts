import type { ScreenName } from '#/constants/AppConstantsIndex';

import { placeholderScreen } from '../PlaceholderScreen';

declare module '#/navigation/RouteParams' {
  interface RouteParams {
    AUTH: { returnScreen?: ScreenName };
  }
}

export const AuthScreen = placeholderScreen('AuthScreen');
export const ChangePasswordScreen = placeholderScreen('ChangePasswordScreen');
export const ConfirmEmailScreen = placeholderScreen('ConfirmEmailScreen');
export const ForgotPasswordScreen = placeholderScreen('ForgotPasswordScreen');
export const PrivacyWebViewScreen = placeholderScreen('PrivacyWebViewScreen');
export const SignInScreen = placeholderScreen('SignInScreen');
export const SignUpScreen = placeholderScreen('SignUpScreen');
export const TermsWebViewScreen = placeholderScreen('TermsWebViewScreen');
