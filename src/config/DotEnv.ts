import { servedFrom } from '@orlenta/platform';
import { Platform } from 'react-native';

/** Prefixes a path with our server's host, because a phone cannot open a relative URL. */
const pageAt = (address: string) => (address.startsWith('/') ? servedFrom + address : address);

/** Settings that the build passes in; `.env.example` says what each is for. */
export const DotEnv = {
  ENVIRONMENT: process.env.EXPO_PUBLIC_ENVIRONMENT || (Platform.OS === 'ios' ? 'IOS_PROD' : 'ANDROID_PROD'),
  AMPLITUDE_API_KEY: process.env.EXPO_PUBLIC_AMPLITUDE_API_KEY ?? '',
  APPSFLYER_DEV_KEY: process.env.EXPO_PUBLIC_APPSFLYER_DEV_KEY ?? '',
  APPSFLYER_APP_ID: process.env.EXPO_PUBLIC_APPSFLYER_APP_ID ?? '',
  GOOGLE_OAUTH_WEB_CLIENT_ID: process.env.EXPO_PUBLIC_GOOGLE_OAUTH_WEB_CLIENT_ID ?? '',
  GOOGLE_OAUTH_IOS_CLIENT_ID: process.env.EXPO_PUBLIC_GOOGLE_OAUTH_IOS_CLIENT_ID ?? '',
  FACEBOOK_APP_ID: process.env.EXPO_PUBLIC_FACEBOOK_APP_ID ?? '',
  FACEBOOK_CLIENT_TOKEN: process.env.EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN ?? '',
  APPLE_SIGN_IN: process.env.EXPO_PUBLIC_APPLE_SIGN_IN === 'true',
  OBJECT_STORE_HOST: process.env.EXPO_PUBLIC_OBJECT_STORE_HOST ?? '',
  VELORA_IDENTITY_API_HOST: process.env.EXPO_PUBLIC_VELORA_IDENTITY_API_HOST || servedFrom,
  VELORA_APP_API_HOST: process.env.EXPO_PUBLIC_VELORA_APP_API_HOST || servedFrom,
  VELORA_ACHIEVEMENT_API_HOST: process.env.EXPO_PUBLIC_VELORA_ACHIEVEMENT_API_HOST || servedFrom,
  VELORA_INSIGHT_API_HOST: process.env.EXPO_PUBLIC_VELORA_INSIGHT_API_HOST || servedFrom,
  VELORA_PERIOD_API_HOST: process.env.EXPO_PUBLIC_VELORA_PERIOD_API_HOST || servedFrom,
  VELORA_IDENTITY_KEYCHAIN_CREDENTIALS_KEY:
    process.env.EXPO_PUBLIC_VELORA_IDENTITY_KEYCHAIN_CREDENTIALS_KEY || 'QelCredentials',
  VELORA_CLIENT_ID: process.env.EXPO_PUBLIC_VELORA_CLIENT_ID || 'orlenta-app',
  QUIZ_WEB_APP_HOST: process.env.EXPO_PUBLIC_QUIZ_WEB_APP_HOST || servedFrom,
  TERMS_URL: pageAt(process.env.EXPO_PUBLIC_TERMS_URL || '/terms'),
  PRIVACY_URL: pageAt(process.env.EXPO_PUBLIC_PRIVACY_URL || '/privacy'),
  CUSTOM_NOTIFICATION_SOUND: process.env.EXPO_PUBLIC_CUSTOM_NOTIFICATION_SOUND || 'default',
  SUPPORT_MAIL: process.env.EXPO_PUBLIC_SUPPORT_MAIL || 'support@orlenta.example',
  ANDROID_PACKAGE_IDENTIFIER: process.env.EXPO_PUBLIC_ANDROID_PACKAGE_IDENTIFIER || 'app.orlenta.habits',
  APPLE_APP_ID: process.env.EXPO_PUBLIC_APPLE_APP_ID || '0000000000',
  APP_GROUP_ID: process.env.EXPO_PUBLIC_APP_GROUP_ID || 'group.app.orlenta.habits',
  APP_STORE_URL: process.env.EXPO_PUBLIC_APP_STORE_URL ?? '',
  TOBRINE_APP_LINK: process.env.EXPO_PUBLIC_TOBRINE_APP_LINK ?? '',
  TOBRINE_STORE_URL: process.env.EXPO_PUBLIC_TOBRINE_STORE_URL ?? '',
  STRONDO_APP_LINK: process.env.EXPO_PUBLIC_STRONDO_APP_LINK ?? '',
  STRONDO_STORE_URL: process.env.EXPO_PUBLIC_STRONDO_STORE_URL ?? '',
  MIRADEL_APP_LINK: process.env.EXPO_PUBLIC_MIRADEL_APP_LINK ?? '',
  MIRADEL_STORE_URL: process.env.EXPO_PUBLIC_MIRADEL_STORE_URL ?? '',
  CALVESSA_APP_LINK: process.env.EXPO_PUBLIC_CALVESSA_APP_LINK ?? '',
  CALVESSA_STORE_URL: process.env.EXPO_PUBLIC_CALVESSA_STORE_URL ?? '',
};
