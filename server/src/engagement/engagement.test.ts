import { expect, it } from 'vitest';

import { type Person, runTestServer } from '../testing/testServer';

const { newPerson, signIn } = runTestServer();

const hasProfile = async (person: Person) =>
  (await person.get<{ exists: boolean }>('/api/v1/user/braze/check')).body.exists;

it('remembers who has an engagement profile, also when an anonymous account is merged', async () => {
  const [guest, member] = [await newPerson(), await newPerson()];
  for (let time = 0; time < 2; time++) expect((await guest.post('/api/v1/user/braze')).status).toBe(204);
  expect([await hasProfile(guest), await hasProfile(member)]).toEqual([true, false]);

  const [email, password] = ['ada@example.com', 'six letters'];
  await member.post('/api/v1/user/register/match', { email, password, name: 'Ada', surname: 'Berg' });
  await signIn(
    { grant_type: 'password', username: email, password, current_id: guest.id },
    { Authorization: guest.Authorization },
  );
  expect(await hasProfile(member)).toBe(true);
});
