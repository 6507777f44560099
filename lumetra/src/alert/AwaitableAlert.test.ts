import { beforeEach, expect, it, vi } from 'vitest';

import { AwaitableAlert } from './AwaitableAlert';
import { showSystemAlert } from './systemAlert';

vi.mock('./systemAlert', () => ({ showSystemAlert: vi.fn() }));

const shown = () => vi.mocked(showSystemAlert).mock.lastCall![0];

beforeEach(() => vi.clearAllMocks());

it('resolves after the handler of the pressed button', async () => {
  const log: string[] = [];
  const alert = AwaitableAlert('Delete?', undefined, [
    { text: 'Cancel', onPress: () => log.push('kept') },
    { text: 'Delete', onPress: () => log.push('deleted') },
  ]).then(() => log.push('went on'));
  await Promise.resolve();
  expect(log).toEqual([]);

  shown().buttons[1]!.onPress!();
  await alert;
  expect(log).toEqual(['deleted', 'went on']);
});

it('does not wait for the only button of a plain message', async () => {
  await AwaitableAlert('Done');
  expect(shown()).toMatchObject({ title: 'Done', buttons: [] });
});
