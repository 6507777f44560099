import { expect, jest, test } from '@jest/globals';

function settingsOfBuild(extra: object, scriptURL: string) {
  jest.resetModules();
  jest.doMock('expo-constants', () => ({ expoConfig: { extra } }));
  const { NativeModules } = jest.requireActual<typeof import('react-native')>('react-native');
  NativeModules.SourceCode.getConstants = () => ({ scriptURL });
  return jest.requireActual<typeof import('#/config/DotEnv')>('#/config/DotEnv').DotEnv;
}

const FROM_METRO = 'http://192.168.1.20:8081/index.bundle?platform=ios';

test.each([
  ['a release', 'https://habits.example.org', 'file:///main.jsbundle', 'https://habits.example.org'],
  ['a development build', '', FROM_METRO, 'http://192.168.1.20:5000'],
  [
    'a development build with a server',
    'https://habits.example.org',
    FROM_METRO,
    'https://habits.example.org',
  ],
])('%s has one address for all hosts and the legal pages', (_build, serverUrl, scriptURL, expected) => {
  const settings = settingsOfBuild({ serverUrl, developmentPort: '5000' }, scriptURL);
  const hosts = Object.entries(settings).flatMap(([name, value]) =>
    /(API|APP)_HOST$/.test(name) ? [value] : [],
  );
  expect(new Set(hosts)).toEqual(new Set([expected]));
  expect([settings.TERMS_URL, settings.PRIVACY_URL]).toEqual([`${expected}/terms`, `${expected}/privacy`]);
});

test('the default environment is the release of this system', () => {
  expect(settingsOfBuild({}, FROM_METRO).ENVIRONMENT).toBe(`${process.env.EXPO_OS!.toUpperCase()}_PROD`);
});
