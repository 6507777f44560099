import { expect, jest, test } from '@jest/globals';
import { encryptedStore, LottieAnimation } from '@orlenta/platform';
import { render } from '@testing-library/react-native/pure';

import { wait } from '../support';

test('the encrypted store reads what it wrote', async () => {
  await encryptedStore.setItem('credentials', 'Grüße 🦫');
  expect(await encryptedStore.getItem('credentials')).toBe('Grüße 🦫');
});

test('an animation that starts as it mounts plays to its end', async () => {
  const oneSecond = async () => ({ default: { v: '5', fr: 60, ip: 0, op: 60, w: 1, h: 1, layers: [] } });
  const onFinish = jest.fn();
  render(<LottieAnimation source={oneSecond} autoPlay onAnimationFinish={onFinish} />);
  await wait(1500);
  expect(onFinish).toHaveBeenCalledTimes(1);
});
