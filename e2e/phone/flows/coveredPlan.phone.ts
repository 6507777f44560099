import { test } from '@jest/globals';
import { act } from '@testing-library/react-native/pure';

import { control, openLink, press, see, seeNo, startApp, wait } from '../support';

test('the plan screen of the onboarding leaves at 100 %, also beneath the screen of a link', async () => {
  await startApp({ link: 'velora.habit://onboarding_create_plan' });
  await see('Customizing your experience');
  await act(async () => openLink('velora.habit://sign_in_external'));
  await see('Sign in');
  await wait(13_000);
  await press('button', 'Back');
  await control('button', 'Get started');
  await seeNo('Customizing your experience');
});
