import { container } from 'tsyringe';
import { expect, it, vi } from 'vitest';

import { bindFakes } from '../testing/fakes';
import { IdentityRegionAuthLoginProcessor } from './IdentityRegionAuthLoginProcessor';

vi.mock('@orlenta/platform', async (importActual) => ({
  ...(await importActual<object>()),
  getTimeZone: () => 'Europe/Istanbul',
  getCountryCode: () => 'UK',
}));

const HERE = 'Europe/Istanbul';
const entry = (timezone: string, userId = 'ann') => ({ timezone, userId });

it.each([
  { case: 'the server knows the zone', serverZone: HERE, sent: [], kept: entry(HERE) },
  { case: 'nobody knows a zone', sent: [HERE], kept: entry(HERE) },
  { case: 'the user travelled', stored: entry('Asia/Tokyo'), sent: [HERE], kept: entry(HERE) },
  { case: 'nothing changed', stored: entry(HERE), serverZone: 'Asia/Tokyo', sent: [], kept: entry(HERE) },
  {
    case: 'the entry is of another account',
    stored: entry(HERE, 'bob'),
    serverZone: 'Asia/Tokyo',
    sent: [HERE],
    kept: entry(HERE),
  },
  { case: 'the server fails', isRefused: true, sent: [HERE], kept: null },
  { case: 'the user has left', isSignedOut: true, sent: [HERE], kept: null },
])('keeps the time zone of the account when $case', async (example) => {
  const { storage, reports } = bindFakes('');
  if (example.stored) storage.set('Timezone', example.stored);
  const answer = example.isRefused ? { isSuccessful: false } : { isSuccessful: true };
  const changeTimezone = vi.fn(async (_: { timezone: string }) => answer);
  const changeCountry = vi.fn(async (_: { country: string }) => answer);
  container.registerInstance('IdentityApiService', {
    changeTimezone,
    changeCountry,
    getCredentials: () => (example.isSignedOut ? undefined : { userId: 'ann' }),
  });
  container.registerInstance('IQueryProcessor', { processAsync: async () => example.serverZone });

  const userInfo = { id: 'ann', isRegistered: false, country: 'FR' };
  await new IdentityRegionAuthLoginProcessor().process({
    userId: 'ann',
    withAppOpen: true,
    fromScreen: '',
    userInfo,
  });
  await new Promise((resolve) => setTimeout(resolve, 5));

  expect(changeTimezone.mock.calls.map(([{ timezone }]) => timezone)).toEqual(example.sent);
  expect(storage.get('Timezone') ?? null).toEqual(example.kept);
  expect(changeCountry.mock.calls).toEqual([[{ country: 'GB' }]]);
  expect(reports.errors).toHaveLength(example.isRefused ? 1 : 0);
});
