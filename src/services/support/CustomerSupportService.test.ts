import { openLink } from '@orlenta/platform';
import { container } from 'tsyringe';
import { expect, it, vi } from 'vitest';

import { CustomerSupportService } from './CustomerSupportService';

vi.mock('@orlenta/platform', async (original) => ({ ...(await original<object>()), openLink: vi.fn() }));

const CLOSING = '(Please%20write%20your%20message%20below.)';

it.each([
  ['u&1', 'd1', `Support%3A%20u%261&body=userID%3A%20u%261%0AdeviceID%3A%20d1%0A${CLOSING}`],
  [undefined, 'd1', `Support&body=deviceID%3A%20d1%0A${CLOSING}`],
  ['', '', `Support&body=${CLOSING}`],
])('writes the mail for user "%s" on device "%s"', async (userId, deviceId, rest) => {
  container.registerInstance('IdentityApiService', { getCredentials: () => ({ userId }) });
  container.registerInstance('IKeychain', { getItem: async () => ({ deviceId }) });
  vi.mocked(openLink).mockResolvedValue();
  await new CustomerSupportService().openSupportMail();
  expect(openLink).toHaveBeenLastCalledWith(`mailto:support@orlenta.example?subject=Orlenta%20${rest}`);
});
