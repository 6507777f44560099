import type { KeychainKey, StoredKey } from '@orlenta/lumetra';

/** The account's entries are removed when their user signs out, is deleted or changes. The device's stay. */
type Owner = 'account' | 'device';

/**
 * Everything in the device storage. The area that adds an entry declares its type in `StoredEntries`, and the compiler
 * then asks for its owner here.
 */
export const STORED_ENTRIES: Record<StoredKey, Owner> = {
  Membership: 'account',
  OnboardingLastSessionEntry: 'account',
  StreakDateLog: 'account',
  Timezone: 'account',

  // These name their user and count for nobody else. They stay for the next sign-in, until another user's replace them.
  OnboardingCompletedEntry: 'device',
  OnboardingFirstHabitEntry: 'device',
  SubhabitOutbox: 'device',
  // Tells whether a guest who signs up may be somebody else.
  DeviceMembers: 'device',
  // Tells `BrazeService` whose data the engagement SDK holds, until it has wiped them.
  Braze: 'device',

  AdvertisementPermissionEventEntry: 'device',
  AppDate: 'device',
  AppSessionCounter: 'device',
  GoogleFit: 'device',
  HabitAddedEntry: 'device',
  Insights: 'device',
  Language: 'device',
  LatestAttributionInfoForDeviceApi: 'device',
  MotivationEntry: 'device',
  NotificationPreferences: 'device',
  PushNotification: 'device',
  RateUsEntry: 'device',
  WalkthroughTutorialEntry: 'device',

  // Switches in the developer menu.
  AmplitudeEntry: 'device',
  APIFailSimulator: 'device',
  Firebase: 'device',
  OnlyIdentityAPIFailSimulatorEntry: 'device',
  WalkthroughConfig: 'device',
};

/** Everything in the keychain. The identity client removes the credentials, in order with its writes. */
const KEYCHAIN_ENTRIES: Record<KeychainKey, Owner> = {
  QelCredentials: 'account',
  QelCredentialsTest: 'account',
  DeviceId: 'device',
  AppleAuthenticationCredentials: 'device',
  AppTestConfig: 'device',
};

export const ACCOUNT_KEYS = (Object.keys(STORED_ENTRIES) as StoredKey[]).filter(
  (key) => STORED_ENTRIES[key] === 'account',
);
export const KEYCHAIN_KEYS = Object.keys(KEYCHAIN_ENTRIES) as KeychainKey[];
