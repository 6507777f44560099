import { generateKeyPairSync, type KeyObject, randomUUID } from 'node:crypto';

import type { Habit, RemoteConfigValues, UserInfo } from '@orlenta/contract';
import { type JWTPayload, UnsecuredJWT } from 'jose';
import { afterAll, afterEach, describe, expect, it } from 'vitest';

import { startSessionBeside } from '../identity/sessions';
import { startFakeProviders } from '../testing/fakeProviders';
import { aHabit, type Person, runTestServer } from '../testing/testServer';
import { readProviderSettings } from './settings';

const provider = await startFakeProviders();
afterAll(provider.close);
afterEach(() => void (provider.state.isDown = false));

const { signIn, newPerson, personWith, server } = runTestServer({ providers: provider.settings });

const BROWSER = { 'User-Agent': 'Mozilla/5.0' };
const PAST = Math.floor(Date.now() / 1000) - 3600;
const otherKey = generateKeyPairSync('rsa', { modulusLength: 2048 }).privateKey;

const CLAIMS = {
  google: { iss: 'https://accounts.google.com', aud: 'google-web' },
  apple: { iss: 'https://appleid.apple.com', aud: 'apple-app' },
  facebook_limited: { iss: 'https://www.facebook.com', aud: 'facebook-app' },
};
type SignedGrant = keyof typeof CLAIMS;

/** Apple's identity token is fetched from Apple with a code. */
function codeFor(grant: SignedGrant, idToken: string): string {
  if (grant !== 'apple') return idToken;
  const code = randomUUID();
  provider.appleCodes.set(code, idToken);
  return code;
}

const signedGrant = async (grant: SignedGrant, claims: JWTPayload, key?: KeyObject) => ({
  grant_type: grant,
  code: codeFor(grant, await provider.idToken({ ...CLAIMS[grant], ...claims }, key)),
});

function facebookGrant(inspection: object) {
  const code = randomUUID();
  provider.facebookTokens.set(code, { is_valid: true, type: 'USER', app_id: 'facebook-app', ...inspection });
  return { grant_type: 'facebook', code };
}

const signInAs = (person: Person, grant: Record<string, string>) =>
  signIn({ ...grant, current_id: person.id }, { Authorization: person.Authorization });

const titlesOf = async (person: Person) =>
  (await person.get<Habit[]>('/api/v1/habit/list')).body.map(({ title }) => title).sort();

const REFUSED = { status: 400, body: { errorCode: 'CODE_NOT_VALID' } };

describe.each(['google', 'apple', 'facebook_limited'] as const)('the grant "%s"', (grant) => {
  it('makes a registered account without an address, and finds it again', async () => {
    const sub = randomUUID();
    const first = await signIn({ ...(await signedGrant(grant, { sub })), name: 'Ada', surname: 'Berg' });
    const second = await signIn({ ...(await signedGrant(grant, { sub })), name: 'Other' });
    expect([first.body.is_register, second.body.is_register]).toEqual(['1', '0']);
    expect((await personWith(second.body).get('/api/v1/user')).body).toMatchObject({
      id: first.body.UserId,
      isRegistered: true,
      email: null,
      name: 'Ada',
      surname: 'Berg',
    });
  });

  it.each<[string, JWTPayload, KeyObject?]>([
    ['a forged signature', {}, otherKey],
    ['an expired token', { exp: PAST }],
    ['a token without an end', { exp: undefined }],
    ['a token for another app', { aud: 'another-app' }],
    ['a token of another issuer', { iss: 'https://example.com' }],
    ['a token that names nobody', { sub: undefined }],
  ])('refuses %s', async (_name, claims, key) => {
    expect(await signIn(await signedGrant(grant, { sub: 'eve', ...claims }, key))).toMatchObject(REFUSED);
  });

  it('refuses an unsigned token, and a malformed one', async () => {
    const unsigned = new UnsecuredJWT({ ...CLAIMS[grant], sub: 'eve' }).setExpirationTime('1h').encode();
    for (const code of [codeFor(grant, unsigned), 'nonsense', '']) {
      expect(await signIn({ grant_type: grant, code })).toMatchObject(REFUSED);
    }
  });
});

it.each([
  ['revoked', { is_valid: false }],
  ['issued to another app', { app_id: 'another-app' }],
  ['expired', { expires_at: PAST }],
  ['of a page', { type: 'PAGE' }],
  ['of nobody', { user_id: undefined }],
])('refuses a Facebook access token that is %s', async (_name, inspection) => {
  expect(await signIn(facebookGrant({ user_id: 'eve', ...inspection }))).toMatchObject(REFUSED);
});

it('knows a person by provider and subject, never by address', async () => {
  const member = await newPerson();
  const email = 'ada@example.com';
  await member.post('/api/v1/user/register/match', {
    email,
    name: 'Ada',
    surname: 'Berg',
    password: 'secret',
  });
  const grants = [
    facebookGrant({ user_id: '42' }),
    await signedGrant('facebook_limited', { sub: '42', email }),
    await signedGrant('google', { sub: '42', email, email_verified: true }),
  ];
  const [facebook, limited, google] = await Promise.all(
    grants.map(async (grant) => (await signIn(grant)).body.UserId),
  );
  expect(limited).toBe(facebook);
  expect(new Set([member.id, facebook, google, undefined]).size).toBe(4);
});

it('keeps the habits of an anonymous account, at the first sign-in and at a later one', async () => {
  const sub = randomUUID();
  const [phone, tablet, bystander] = [await newPerson(), await newPerson(), await newPerson()];
  await phone.post('/api/v1/habit', [aHabit({ title: 'Read' })]);
  await tablet.post('/api/v1/habit', [aHabit({ title: 'Swim' })]);
  await bystander.post('/api/v1/habit', [aHabit({ title: 'Secret' })]);

  await signInAs(phone, await signedGrant('google', { sub, given_name: 'Gil' }));
  await signIn({ ...(await signedGrant('google', { sub })), current_id: bystander.id });
  const account = personWith((await signInAs(tablet, await signedGrant('google', { sub }))).body);
  expect(await titlesOf(account)).toEqual(['Read', 'Swim']);
  expect((await account.get<UserInfo>('/api/v1/user')).body.name).toBe('Gil');

  // Apple accepts its code only once, but the app sends it again after the question.
  const guest = await newPerson();
  await guest.post('/api/v1/habit', [aHabit({ title: 'Draw' })]);
  const grant = await signedGrant('apple', { sub });
  const refusal = await signInAs(guest, { ...grant, guest_data: 'ask' });
  expect(refusal.body).toMatchObject({ errorCode: 'GUEST_HAS_DATA' });
  expect(await titlesOf(personWith((await signInAs(guest, grant)).body))).toEqual(['Draw']);

  // The account is no longer anonymous: it is neither merged away nor given a password.
  const other = personWith((await signInAs(account, facebookGrant({ user_id: randomUUID() }))).body);
  expect(await titlesOf(other)).toEqual([]);
  const registration = { email: 'gil@example.com', name: 'Gil', surname: 'Berg', password: 'secret' };
  expect((await account.post('/api/v1/user/register/match', registration)).body.errorCode).toBe(
    'ALREADY_REGISTERED',
  );
});

it('ends the other sessions of an anonymous account that signs up, but not that of its other tabs', async () => {
  const person = await newPerson();
  const stranger = await server()
    .db.transaction()
    .execute((db) => startSessionBeside(db, person.tokens.refresh_token));
  await signInAs(person, await signedGrant('google', { sub: randomUUID() }));
  const renew = async (refresh_token: string) =>
    (await signIn({ grant_type: 'refresh_token', refresh_token })).status;
  expect([await renew(stranger.refreshToken), await renew(person.tokens.refresh_token)]).toEqual([401, 200]);
});

it.each([
  ['with a new account', true],
  ['with an existing one', false],
])('deletes the anonymous account that a sign-in %s leaves behind', async (_, isNew) => {
  const sub = randomUUID();
  if (!isNew) await signIn(await signedGrant('google', { sub }));
  const guest = await newPerson();
  await guest.post('/api/v1/habit', [aHabit({ title: 'Read' })]);
  const { body } = await signInAs(guest, { ...(await signedGrant('google', { sub })), guest_data: 'leave' });
  expect(body.is_register).toBe(isNew ? '1' : '0');
  expect(await titlesOf(personWith(body))).toEqual([]);
  expect((await guest.get('/api/v1/user')).status).toBe(401);
});

it.each([
  ['google', 'new', 200],
  ['google', 'existing', 409],
  ['apple', 'new', 200],
  ['apple', 'existing', 409],
] as const)('asks on a device without members when %s names a %s account: %s', async (name, kind, status) => {
  const sub = randomUUID();
  if (kind === 'existing') await signIn(await signedGrant(name, { sub }));
  const guest = await newPerson();
  await guest.post('/api/v1/habit', [aHabit({ title: 'Read' })]);
  const grant = await signedGrant(name, { sub });
  const first = await signInAs(guest, { ...grant, guest_data: 'new' });
  expect(first.status).toBe(status);
  const { body } = status === 409 ? await signInAs(guest, grant) : first;
  expect(await titlesOf(personWith(body))).toEqual(['Read']);
});

it("does not use up Apple's code while the anonymous account's token has expired", async () => {
  const person = await newPerson();
  await server()
    .db.updateTable('tokenPair')
    .set({ accessEndsAt: new Date(0) })
    .execute();
  const grant = await signedGrant('apple', { sub: randomUUID() });
  expect((await signInAs(person, grant)).status).toBe(401);

  const renewed = await signIn({ grant_type: 'refresh_token', refresh_token: person.tokens.refresh_token });
  expect((await signInAs(personWith(renewed.body), grant)).body.UserId).toBe(person.id);
  expect(await signIn(grant)).toMatchObject(REFUSED);
});

it("accepts Apple's code after the question only from the guest who was asked", async () => {
  const guest = await newPerson();
  await guest.post('/api/v1/habit', [aHabit()]);
  const grant = await signedGrant('apple', { sub: randomUUID() });
  expect((await signInAs(guest, { ...grant, guest_data: 'ask' })).status).toBe(409);
  for (const thief of [signIn(grant), signInAs(await newPerson(), grant)])
    expect(await thief).toMatchObject(REFUSED);
  expect((await signInAs(guest, grant)).status).toBe(200);
});

it("gives a retry the same answer while the first request still waits for Apple's", async () => {
  const grant = await signedGrant('apple', { sub: randomUUID() });
  const headers = { 'Idempotency-Key': randomUUID() };
  const [first, retry] = await Promise.all([signIn(grant, headers), signIn(grant, headers)]);
  expect(first.status).toBe(200);
  expect(retry).toEqual(first);
});

it("exchanges a browser's Apple code under the Services ID", async () => {
  expect((await signIn(await signedGrant('apple', { sub: 'ada', aud: 'apple-web' }), BROWSER)).status).toBe(
    200,
  );
});

it.each(['google', 'facebook'] as const)(
  'signs in once with a token of %s that a browser has received, and again when the response was lost',
  async (name) => {
    const grant =
      name === 'google'
        ? await signedGrant(name, { sub: randomUUID() })
        : facebookGrant({ user_id: randomUUID() });
    const headers = { ...BROWSER, 'Idempotency-Key': randomUUID() };
    const first = await signIn(grant, headers);
    expect(first.status).toBe(200);
    expect(await signIn(grant, headers)).toEqual(first);
    // The last letter of a signature has equivalents that mean the same bytes.
    const code = grant.code.replace(/.$/, (letter) => String.fromCharCode(letter.charCodeAt(0) + 1));
    for (const copy of name === 'google' ? [grant, { ...grant, code }] : [grant])
      for (const thief of [BROWSER, {}]) expect(await signIn(copy, thief)).toMatchObject(REFUSED);
  },
);

it('lets a browser use a token again whose sign-in was refused, and a phone always', async () => {
  const guest = await newPerson();
  await guest.post('/api/v1/habit', [aHabit()]);
  const grant = { ...(await signedGrant('google', { sub: randomUUID() })), current_id: guest.id };
  const headers = { ...BROWSER, Authorization: guest.Authorization };
  expect((await signIn({ ...grant, guest_data: 'ask' }, headers)).status).toBe(409);
  expect((await signIn(grant, headers)).status).toBe(200);

  const ofPhone = await signedGrant('google', { sub: randomUUID() });
  expect([(await signIn(ofPhone)).status, (await signIn(ofPhone)).status]).toEqual([200, 200]);
});

it('does not report a provider outage as a rejected token', async () => {
  provider.state.isDown = true;
  expect((await signIn(facebookGrant({ user_id: 'ada' }))).status).toBe(503);
});

describe('a server with some of the providers', () => {
  const { apple, google, reroute } = provider.settings;
  const partial = runTestServer({
    providers: { google, apple: { ...apple, serviceId: undefined }, reroute },
    remoteConfig: { external_authenticators_config: 'broken' },
  });

  it.each([
    ['a phone', {}, ['Google', 'Apple']],
    ['a browser', BROWSER, ['Google']],
  ])('offers %s only those that work there', async (_name, headers, offered) => {
    const { body } = await partial.call<RemoteConfigValues>('GET', '/api/v1/remote-config', { headers });
    expect(JSON.parse(body.external_authenticators_config!).availableAuthenticators).toEqual(offered);
  });

  it.each(['facebook', 'facebook_limited', 'constructor'])('refuses the grant "%s"', async (grant_type) => {
    const answer = await partial.signIn({ ...facebookGrant({ user_id: 'ada' }), grant_type });
    expect(answer).toMatchObject({ status: 400, body: { errorCode: 'GRANT_NOT_SUPPORTED' } });
  });
});

it.each([
  [{ FACEBOOK_APP_ID: '1' }, /must be set together/],
  [
    { APPLE_CLIENT_ID: 'a', APPLE_TEAM_ID: 'b', APPLE_KEY_ID: 'c', APPLE_PRIVATE_KEY: 'secret' },
    /\.p8 file\.$/,
  ],
])('does not start with the settings %o', (env, message) => {
  expect(() => readProviderSettings(env as unknown as NodeJS.ProcessEnv)).toThrow(message);
});
