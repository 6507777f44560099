import { expect, test } from '@jest/globals';
import { screen } from '@testing-library/react-native/pure';

import { fill, openLink, press, pressElement, see, signUp, startApp } from '../support';

test('a member who signs in over the questions of a guest starts with none of the answers', async () => {
  const member = await signUp();
  const { email, password } = await member.register();
  await member.post('/api/v1/user/reset?dataType=all', {});
  const onboarding = {
    id: 'test',
    tabs: [{ id: 'AGE' }, { id: 'GENDER' }],
    firstHabitStartCloseButtonEnabled: true,
  };
  await startApp({ remoteConfig: { onboarding_config: JSON.stringify(onboarding) } });
  await press('button', 'Get started');
  await pressElement(() => screen.queryAllByRole('radio')[2]);
  await see(/gender/);

  openLink('velora.habit://sign_in_external');
  await fill('E-MAIL', email);
  await fill('PASSWORD', password);
  await press('button', 'Sign in');
  await see(/How old/);
  expect(screen.queryAllByRole('radio', { checked: true })).toEqual([]);
  await press('button', 'Back');
  await press('button', 'Get started');
  await see(/How old/);
});
