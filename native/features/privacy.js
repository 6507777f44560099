/** What the app sends to its server, as the privacy policy says. The App Store's questions want the same answers. */
const COLLECTED = {
  Name: ['AppFunctionality'],
  EmailAddress: ['AppFunctionality'],
  // Moods, and the answers about sleep, stress and well-being.
  Health: ['AppFunctionality', 'ProductPersonalization', 'Analytics'],
  PhotosorVideos: ['AppFunctionality'],
  OtherUserContent: ['AppFunctionality'],
  UserID: ['AppFunctionality', 'Analytics'],
  DeviceID: ['AppFunctionality', 'Analytics', 'DeveloperAdvertising'],
  ProductInteraction: ['Analytics'],
  CrashData: ['AppFunctionality'],
  PerformanceData: ['Analytics'],
  // The other answers to the first questions, among them age and gender.
  OtherDataTypes: ['ProductPersonalization', 'Analytics'],
};

const collectedDataTypes = Object.entries(COLLECTED).map(([type, purposes]) => ({
  NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
  NSPrivacyCollectedDataTypeLinked: true,
  // The advertising id.
  NSPrivacyCollectedDataTypeTracking: type === 'DeviceID',
  NSPrivacyCollectedDataTypePurposes: purposes.map(
    (purpose) => `NSPrivacyCollectedDataTypePurpose${purpose}`,
  ),
}));

/** iOS refuses connections to these until the user allows tracking. */
function trackingDomains({ IOS_TRACKING_DOMAINS, EXPO_PUBLIC_SERVER_URL }) {
  const domains = IOS_TRACKING_DOMAINS?.split(',').map((domain) => domain.trim()) ?? [];
  const server = URL.canParse(EXPO_PUBLIC_SERVER_URL) ? new URL(EXPO_PUBLIC_SERVER_URL).hostname : '';
  if (domains.some((domain) => domain && `.${server}`.endsWith(`.${domain}`)))
    throw new Error(`IOS_TRACKING_DOMAINS would cut the app off from its server ${server}`);
  return domains.filter(Boolean);
}

/**
 * The privacy manifest of the iOS app. CocoaPods adds what the libraries declare. The widget has one of its own.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = ({ env }) => ({
  ios: {
    privacyManifests: {
      NSPrivacyTracking: true,
      NSPrivacyTrackingDomains: trackingDomains(env),
      NSPrivacyCollectedDataTypes: collectedDataTypes,
      NSPrivacyAccessedAPITypes: [
        {
          NSPrivacyAccessedAPIType: 'NSPrivacyAccessedAPICategoryUserDefaults',
          // The app's own settings, and those that it shares with the widget.
          NSPrivacyAccessedAPITypeReasons: ['CA92.1', '1C8F.1'],
        },
      ],
    },
  },
});
