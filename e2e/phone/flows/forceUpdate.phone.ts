import { expect, test } from '@jest/globals';
import { Platform } from 'react-native';

import { links } from '../fakes/react-native/Libraries/Linking/Linking';
import { press, startApp, wait } from '../support';

test('a version that is too old leads to the app in the store, also in a build without a store address', async () => {
  await startApp({ remoteConfig: { min_app_version: '99' } });
  await press('button', 'Update');
  const storePage = Platform.select({
    ios: 'https://apps.apple.com/app/id0000000000',
    default: 'https://play.google.com/store/apps/details?id=app.orlenta.habits',
  });
  expect(links.opened).toEqual([storePage]);
  // The app goes on loading its screens, which must not outlive the test.
  await wait(5000);
});
