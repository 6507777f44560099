import { DotEnv } from './DotEnv';

export enum Environments {
  IOS_DEV = 'IOS_DEV',
  IOS_PROD = 'IOS_PROD',
  ANDROID_DEV = 'ANDROID_DEV',
  ANDROID_PROD = 'ANDROID_PROD',
}

/** Static settings, derived from the build environment. */
export function appConfigFor(environment: string) {
  const isProduction = environment === Environments.ANDROID_PROD || environment === Environments.IOS_PROD;
  const isTest = environment === Environments.ANDROID_DEV || environment === Environments.IOS_DEV;
  return {
    availableLanguages: ['ar', 'id', 'de', 'en', 'es', 'fr', 'he', 'it', 'ja', 'pt', 'tr', 'ru'],
    debugLogEnabledForHttpService: false,
    isProduction,
    isTest,
    appGroupId: environment === Environments.IOS_PROD ? DotEnv.APP_GROUP_ID : '',
    fallbackUrl: isProduction ? 'velora.habit://' : 'velora.habit.test://',
    androidPackageIdentifier: isProduction
      ? DotEnv.ANDROID_PACKAGE_IDENTIFIER
      : `${DotEnv.ANDROID_PACKAGE_IDENTIFIER}.dev`,
    appStoreUrl: DotEnv.APP_STORE_URL,
    appleAppId: DotEnv.APPLE_APP_ID,
  };
}

export const AppConfig = appConfigFor(DotEnv.ENVIRONMENT);
