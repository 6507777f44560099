import type { ScreenName } from '#/constants/AppConstantsIndex';

import { lazyScreen } from '../lazyScreen';

interface AccountFlowParams {
  /** Where the flow ends. */
  returnScreen?: ScreenName;
}

declare module '#/navigation/RouteParams' {
  interface RouteParams {
    AUTH: AccountFlowParams;
    SIGN_UP: AccountFlowParams;
    SIGN_IN_INTERNAL: AccountFlowParams;
    CONFIRM_EMAIL: AccountFlowParams;
  }
}

const authScreens = () => import('./routeScreens');
const legalScreens = () => import('./legalScreens');

export const AuthScreen = lazyScreen(authScreens, 'AuthScreen');
export const ChangePasswordScreen = lazyScreen(authScreens, 'ChangePasswordScreen');
export const ConfirmEmailScreen = lazyScreen(authScreens, 'ConfirmEmailScreen');
export const ForgotPasswordScreen = lazyScreen(authScreens, 'ForgotPasswordScreen');
export const SignInScreen = lazyScreen(authScreens, 'SignInScreen');
export const SignUpScreen = lazyScreen(authScreens, 'SignUpScreen');
export const PrivacyWebViewScreen = lazyScreen(legalScreens, 'PrivacyWebViewScreen');
export const TermsWebViewScreen = lazyScreen(legalScreens, 'TermsWebViewScreen');
