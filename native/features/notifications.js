/** @type {import('../withFeatures').Feature} */
module.exports = () => ({
  plugins: [
    [
      'react-native-notify-kit',
      {
        android: {
          icons: [{ name: 'ic_notification', path: './native/notificationIcon.png', type: 'small' }],
        },
      },
    ],
  ],
  android: {
    // The library asks for these for foreground services and for overriding "Do not disturb".
    blockedPermissions: [
      'android.permission.ACCESS_NOTIFICATION_POLICY',
      'android.permission.FOREGROUND_SERVICE',
    ],
  },
});
