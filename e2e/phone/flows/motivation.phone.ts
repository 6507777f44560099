import { expect, jest, test } from '@jest/globals';
import { fireEvent, screen } from '@testing-library/react-native/pure';
import { Image } from 'expo-image';
import { Linking } from 'react-native';

import en from '#/localization/tables/en';

import Share, { installedPackages } from '../fakes/react-native-share';
import { control, eventually, press, see, seeNo, signUp, startApp, wait } from '../support';

test('the quote of the day gets a new theme, is shared, and is switched off', async () => {
  process.env.EXPO_PUBLIC_FACEBOOK_APP_ID = '42';
  installedPackages.add('com.instagram.android');
  jest.spyOn(Linking, 'canOpenURL').mockImplementation(async (link) => link === 'instagram-stories://');
  await startApp({ as: await signUp() });

  await press('button', en.affirmation_opt_133);
  await see('Swipe for others');
  await press('button', 'Change theme');
  await control('radio', 'Theme 1', { checked: true });
  await press('radio', 'Theme 2');
  await press('button', 'Save');
  await seeNo('Change theme');

  await press('button', 'Share quote');
  await control('button', 'TikTok', { disabled: true });
  screen
    .UNSAFE_getAllByType(Image)
    .findLast(({ props }) => String(props.source).endsWith('CityImage+Background.jpg'))!
    .props.onLoadEnd();
  await press('button', 'Instagram');
  await eventually(() =>
    expect(Share.shareSingle).toHaveBeenCalledWith(
      expect.objectContaining({
        social: 'instagramstories',
        appId: '42',
        backgroundImage: 'file:///caches/capture.png',
      }),
    ),
  );
  // Closing the system's sheet must not cause a crash report, which would fail this test.
  const other = await control('button', 'Other');
  for (let presses = 0; presses < 3; presses++) fireEvent.press(other);
  await wait(1000);
  expect(Share.open).toHaveBeenCalledTimes(1);

  await press('button', 'Close');
  await see('Swipe for others');
  await press('button', 'Close');
  await press('button', 'Hide daily motivation');
  await seeNo(en.affirmation_opt_133);
});
