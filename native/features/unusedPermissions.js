/**
 * Permissions that Expo's template or a library asks for and the app never uses.
 *
 * @type {import('../withFeatures').Feature}
 */
module.exports = () => ({
  plugins: [['expo-secure-store', { faceIDPermission: false }]],
  android: {
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ],
  },
});
