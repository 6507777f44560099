const { withAndroidManifest } = require('expo/config-plugins');

const WRITE_STORAGE = 'android.permission.WRITE_EXTERNAL_STORAGE';

/** Up to Android 9 the camera of the profile picture needs it; later versions need no permission for that. */
const withStorageForOldCameras = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const others = (manifest['uses-permission'] ?? []).filter(({ $ }) => $['android:name'] !== WRITE_STORAGE);
    manifest['uses-permission'] = [
      ...others,
      {
        $: {
          'android:name': WRITE_STORAGE,
          'android:maxSdkVersion': '28',
          'tools:replace': 'android:maxSdkVersion',
        },
      },
    ];
    return mod;
  });

/**
 * Permissions that Expo's template or a library asks for and the app never uses.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = () => ({
  plugins: [['expo-secure-store', { faceIDPermission: false }], withStorageForOldCameras],
  android: {
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
    ],
  },
});
