import { readFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';

import plist from '@expo/plist';
import { afterAll, beforeAll, describe, expect, test } from 'vitest';

import { appConfigFor } from '#/config/AppConfig';
import { AppIconName } from '#/config/remoteConfig/documents';

import { generateProjects, type NativeProjects } from './generateProjects';
import { npx } from './npx';
import { withFeatures } from './withFeatures';

/** Every permission of the Android app, with what uses it. One that a new library brings must be listed or blocked. */
const ANDROID_PERMISSIONS = {
  ACCESS_NETWORK_STATE: 'the offline screen',
  ACCESS_WIFI_STATE: 'the offline screen',
  CAMERA: 'the profile picture',
  'com.google.android.gms.permission.AD_ID': 'the advertising id in the device record',
  INTERNET: 'the back end',
  POST_NOTIFICATIONS: 'reminders',
  RECEIVE_BOOT_COMPLETED: 'reminders after a restart of the phone',
  SCHEDULE_EXACT_ALARM: 'reminders on the minute',
  VIBRATE: 'haptics',
  WAKE_LOCK: 'reminders while the phone sleeps',
  WRITE_EXTERNAL_STORAGE: 'the profile picture from the camera, up to Android 9',
};

/** Every question that the released iOS app may ask. */
const IOS_PERMISSIONS = [
  'NSCameraUsageDescription',
  'NSPhotoLibraryAddUsageDescription',
  'NSPhotoLibraryUsageDescription',
  'NSUserTrackingUsageDescription',
];

const languages = appConfigFor('IOS_PROD').availableLanguages.toSorted();

const APPLE_SIGN_IN = 'com.apple.developer.applesignin';
const SDKS = ['@react-native-google-signin/google-signin', 'react-native-fbsdk-next'];

const builds = {
  release: {
    EXPO_PUBLIC_SERVER_URL: 'https://habits.example.org/',
    EXPO_PUBLIC_TOBRINE_APP_LINK: 'tobrine://',
  },
  test: { EXPO_PUBLIC_SERVER_URL: 'http://192.168.1.20:4300', EXPO_PUBLIC_ENVIRONMENT: 'ANDROID_DEV' },
  /** With every setting that adds something to the native projects. */
  complete: {
    EXPO_PUBLIC_SERVER_URL: 'https://habits.example.org',
    EXPO_PUBLIC_APPLE_SIGN_IN: 'true',
    EXPO_PUBLIC_GOOGLE_OAUTH_WEB_CLIENT_ID: '1-web.apps.googleusercontent.com',
    EXPO_PUBLIC_GOOGLE_OAUTH_IOS_CLIENT_ID: '1-ios.apps.googleusercontent.com',
    EXPO_PUBLIC_FACEBOOK_APP_ID: '2468',
    EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN: 'facebook-token',
    BUILD_NUMBER: '7',
    APPLE_TEAM_ID: 'ABCDE12345',
    ANDROID_KEYSTORE: 'keys/upload.jks',
    // As the documentation says: in single quotes, with a backslash before the dollar sign.
    ANDROID_KEYSTORE_PASSWORD: String.raw`'one#two\$three\four'`,
    IOS_TRACKING_DOMAINS: 'ads.example.com',
  },
};
const projects = {} as Record<keyof typeof builds, NativeProjects>;

beforeAll(async () => {
  projects.release = await generateProjects(builds.release);
  projects.test = await generateProjects(builds.test);
  projects.complete = await generateProjects(builds.complete);
});
afterAll(() => Promise.all(Object.values(projects).map(({ remove }) => remove())));

const usageKeys = ({ infoPlist }: NativeProjects) =>
  Object.keys(infoPlist).filter((key) => /UsageDescription$/.test(key));

describe.each([
  { build: 'release', environment: 'ANDROID_PROD', id: 'app.orlenta.habits' },
  { build: 'test', environment: 'ANDROID_DEV', id: 'app.orlenta.habits.dev' },
] as const)('the $build build', ({ build, environment, id }) => {
  const app = appConfigFor(environment);

  test('has the identifier and the one URL scheme that the app expects', async () => {
    const { manifest, infoPlist, read } = projects[build];
    const scheme = app.fallbackUrl.replace('://', '');
    expect(app.androidPackageIdentifier).toBe(id);
    expect(await read('android/app/build.gradle')).toContain(`applicationId '${id}'`);
    expect(await read('ios/Orlenta.xcodeproj/project.pbxproj')).toContain(`BUNDLE_IDENTIFIER = "${id}";`);
    // Once for the main activity, and once for the alias that replaces it while the seasonal icon shows.
    expect(manifest.match(/(?<=android:scheme=")velora[^"]*/g)).toEqual([scheme, scheme]);
    expect(infoPlist.CFBundleURLTypes[0].CFBundleURLSchemes).toEqual([scheme, id]);
  });

  test('may ask whether the apps that it shares to or promotes are installed', () => {
    const { manifest, infoPlist } = projects[build];
    const queries = /<queries>.*<\/queries>/s.exec(manifest)?.[0];
    expect(queries).toContain('android:scheme="tel"');
    expect(queries).toContain('<package android:name="com.instagram.android"');
    expect(queries?.includes('android:scheme="tobrine"')).toBe(build === 'release');
    expect(infoPlist.LSApplicationQueriesSchemes).toContain('instagram-stories');
    expect(infoPlist.LSApplicationQueriesSchemes.includes('tobrine')).toBe(build === 'release');
  });

  test('asks for no Android permission that nothing uses', () => {
    expect(projects[build].permissions.toSorted()).toEqual(Object.keys(ANDROID_PERMISSIONS).toSorted());
  });

  test('may write to the storage only where the camera needs it', () => {
    const [tag] = /<uses-permission [^>]*WRITE_EXTERNAL_STORAGE[^>]*>/.exec(projects[build].manifest)!;
    expect(tag).toContain('android:maxSdkVersion="28"');
  });

  test('explains each iOS permission in every language', async () => {
    for (const key of usageKeys(projects[build])) {
      const texts = new Set();
      for (const language of languages) {
        const strings = await projects[build].read(
          `ios/Orlenta/Supporting/${language}.lproj/InfoPlist.strings`,
        );
        texts.add(new RegExp(`${key}"? = "(.+)";`).exec(strings)![1]);
      }
      expect(texts.size, key).toBe(languages.length);
      expect(texts).toContain(projects[build].infoPlist[key]);
    }
  });
});

test.each(['release', 'complete'] as const)(
  'the released iOS app asks for no permission that nothing uses: %s',
  (build) => {
    expect(usageKeys(projects[build]).toSorted()).toEqual(IOS_PERMISSIONS.toSorted());
  },
);

test.each(['android', 'ios'] as const)(
  '%s links a sign-in SDK only when .env has its settings',
  async (system) => {
    const sdksOf = async (build: keyof typeof builds) =>
      (await projects[build].linkedPackages(system)).filter((name) => SDKS.includes(name));
    expect(await sdksOf('release')).toEqual([]);
    expect(new Set(await sdksOf('complete'))).toEqual(new Set(SDKS));
  },
);

test('the app is registered with each sign-in provider that has settings', async () => {
  const { infoPlist, manifest, read } = projects.complete;
  const schemes = infoPlist.CFBundleURLTypes.flatMap(
    ({ CFBundleURLSchemes }: { CFBundleURLSchemes: string[] }) => CFBundleURLSchemes,
  );
  expect(schemes).toEqual(expect.arrayContaining(['com.googleusercontent.apps.1-ios', 'fb2468']));
  expect(infoPlist.LSApplicationQueriesSchemes).toEqual(
    expect.arrayContaining(['fbapi', 'instagram-stories']),
  );
  expect(manifest).toContain('com.facebook.sdk.ApplicationId');
  expect(await read('ios/Orlenta/Orlenta.entitlements')).toContain(APPLE_SIGN_IN);

  expect(JSON.stringify(projects.release.infoPlist)).not.toMatch(/googleusercontent|Facebook/);
  expect(projects.release.manifest).not.toContain('com.facebook.sdk');
  expect(await projects.release.read('ios/Orlenta/Orlenta.entitlements')).not.toContain(APPLE_SIGN_IN);
});

test('both systems know the languages of the app, and leave the layout direction to it', async () => {
  const { manifest, infoPlist, read } = projects.release;
  const locales = await read('android/app/src/main/res/xml/locales_config.xml');
  expect(locales.match(/(?<=android:name=")[^"]+/g)?.toSorted()).toEqual(languages);
  expect(infoPlist.CFBundleLocalizations.toSorted()).toEqual(languages);

  expect(manifest).toContain('android:supportsRtl="true"');
  expect(await read('android/app/src/main/res/values/strings.xml')).not.toContain('RTL');
  expect(Object.keys(infoPlist).join()).not.toContain('RTL');
});

test('the projects hold the widgets and icons under the names that the app uses', async () => {
  const { manifest, read } = projects.release;
  expect(manifest).toContain('.widget.HabitTrackerWidget"');
  const androidWidget = await read('android/app/src/main/res/xml/widgetprovider_habittrackerwidget.xml');
  expect(androidWidget).toContain('updatePeriodMillis="1800000"');
  expect(manifest).toContain(`".MainActivity${AppIconName.Xmas}"`);
  await read('android/app/src/main/res/drawable-xhdpi/ic_notification.png');
  await read(`ios/Orlenta/Images.xcassets/${AppIconName.Xmas}.appiconset/Contents.json`);
  const iosWidget = await read('ios/ExpoWidgetsTarget/HabitTrackerWidget.swift');
  expect(iosWidget).toContain('"HabitTrackerWidget"');
  expect(iosWidget).toContain('EntryView(entry: entry).environment(\\.layoutDirection, .leftToRight)\n');
  expect(await read('ios/Orlenta/Orlenta.entitlements')).toContain(appConfigFor('IOS_PROD').appGroupId);
  expect(await projects.test.read('ios/Orlenta/Orlenta.entitlements')).not.toContain('application-groups');
});

test('a release for the stores is signed and numbered by its settings', async () => {
  const { infoPlist, read } = projects.complete;
  const gradle = await read('android/app/build.gradle');
  const [, release] = gradle.split('buildTypes {')[1]!.split(' release {');
  expect(release).toContain('signingConfig signingConfigs.release');
  expect(gradle).toMatch(
    /storeFile file\('\/.+\/keys\/upload\.jks'\)\s+storePassword 'one#two\$three\\\\four'/,
  );
  expect(gradle).toContain('versionCode 7');
  expect(infoPlist.CFBundleVersion).toBe('7');
  expect(await read('ios/ExpoWidgetsTarget/Info.plist')).toContain('<string>7</string>');
  // A debug and a release configuration of both the app and its widget.
  const project = await read('ios/Orlenta.xcodeproj/project.pbxproj');
  expect(project.match(/DEVELOPMENT_TEAM = ABCDE12345;/g)).toHaveLength(4);

  expect(await projects.release.read('android/app/build.gradle')).not.toContain('signingConfigs.release');
});

test('without a team in its settings the iOS project names none, so that the first build creates the profiles', () => {
  const ios = { appleTeamId: 'WRITTEN-BY-EXPO' };
  expect(withFeatures({ ios }, {})).toMatchObject({ ios: { appleTeamId: '' } });
});

test('the iOS app starts its window in a scene, without which iOS 27 ends it', async () => {
  const { infoPlist, read } = projects.complete;
  const scenes = infoPlist.UIApplicationSceneManifest.UISceneConfigurations;
  const [{ UISceneDelegateClassName: name }] = scenes.UIWindowSceneSessionRoleApplication;
  const expo = dirname(require.resolve('expo/package.json'));
  expect(await readFile(join(expo, 'ios/AppDelegates/ExpoAppSceneDelegate.swift'), 'utf8')).toContain(
    `@objc(${name})`,
  );
  const appDelegate = await read('ios/Orlenta/AppDelegate.swift');
  expect(appDelegate).toContain('AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider {');
  expect(appDelegate).not.toMatch(/UIWindow\(|startReactNative/);
});

test('the app and its widget each have a privacy manifest', async () => {
  const { read } = projects.complete;
  const app = plist.parse(await read('ios/Orlenta/PrivacyInfo.xcprivacy'));
  expect(app).toMatchObject({ NSPrivacyTracking: true, NSPrivacyTrackingDomains: ['ads.example.com'] });
  const widget = await read('ios/ExpoWidgetsTarget/PrivacyInfo.xcprivacy');
  expect(widget).toContain('NSPrivacyAccessedAPICategoryUserDefaults');
  const resources = /PBXResourcesBuildPhase section.*PBXResourcesBuildPhase section/s.exec(
    await read('ios/Orlenta.xcodeproj/project.pbxproj'),
  )![0];
  expect(resources.match(/PrivacyInfo\.xcprivacy/g)).toHaveLength(2);
});

test.each([
  ['a build number that no store accepts', { BUILD_NUMBER: '1.2' }, 'BUILD_NUMBER'],
  [
    'a tracking domain that includes the server',
    {
      EXPO_PUBLIC_SERVER_URL: 'https://habits.example.org',
      IOS_TRACKING_DOMAINS: 'ads.example, example.org',
    },
    'cut the app off',
  ],
])('%s stops the build', (_what, env, message) => {
  expect(() => withFeatures({}, env)).toThrow(message);
});

test("the store accepts the iPhone's icons: none has an alpha channel", async () => {
  const icons = ['AppIcon.appiconset/App-Icon-1024x1024@1x', `${AppIconName.Xmas}.appiconset/appIconXmas`];
  for (const icon of icons) {
    const png = await projects.release.read(`ios/Orlenta/Images.xcassets/${icon}.png`, 'latin1');
    const colorType = png.charCodeAt(25);
    expect(colorType, icon).toBe(2);
  }
});

test('Android shows the app upright on tablets and unfolded phones', () => {
  const [activity] = /<activity android:name=".MainActivity"[^>]*>/.exec(projects.release.manifest)!;
  expect(activity).toContain('android:screenOrientation="portrait"');
  expect(projects.release.manifest).toMatch(
    /<property [^>]*PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY" android:value="true"/,
  );
});

test('both systems show the title of the widget in every language', async () => {
  const { manifest, read } = projects.release;
  expect(manifest).toContain('android:label="@string/widget_title"');
  const project = await read('ios/Orlenta.xcodeproj/project.pbxproj');
  const [swiftTitle] = /(?<=DisplayName\().+(?=\))/.exec(
    await read('ios/ExpoWidgetsTarget/HabitTrackerWidget.swift'),
  )!;
  const titles = new Set();
  for (const language of languages) {
    const code = { he: 'iw', id: 'in' }[language] ?? language;
    const android = await read(`android/app/src/main/res/values-b+${code}/texts.xml`);
    const [title] = /(?<=widget_title">).+(?=<)/.exec(android)!;
    expect(await read(`ios/ExpoWidgetsTarget/${language}.lproj/Localizable.strings`)).toContain(
      `${swiftTitle} = ${title};`,
    );
    expect(project).toContain(`"${language}.lproj/Localizable.strings"`);
    titles.add(title);
  }
  expect(titles.size).toBe(languages.length);
  expect(await read('android/app/build.gradle')).toContain('["b+iw", "b+in"]');
});

test('plain http is allowed only for a server whose address is http', () => {
  expect(projects.release.manifest).toContain('android:usesCleartextTraffic="false"');
  expect({ ...projects.release.infoPlist.NSAppTransportSecurity }).toEqual({
    NSAllowsArbitraryLoads: false,
    NSAllowsLocalNetworking: false,
  });

  expect(projects.test.manifest).toContain('android:usesCleartextTraffic="true"');
  expect(projects.test.infoPlist.NSAppTransportSecurity).toMatchObject({
    NSAllowsArbitraryLoads: false,
    NSExceptionDomains: { '192.168.1.20': { NSExceptionAllowsInsecureHTTPLoads: true } },
  });
  expect(usageKeys(projects.test)).toContain('NSLocalNetworkUsageDescription');
});

test('a release bundle without a server address ends with one line that says so', async () => {
  const bundling = npx(['expo', 'export', '--platform', 'android', '--output-dir', 'dist/no-server'], {});
  await expect(bundling).rejects.toMatchObject({
    stderr: expect.stringMatching(/^A release build .* needs EXPO_PUBLIC_SERVER_URL.*\n(?![^])/m),
  });
});
