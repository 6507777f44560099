import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { afterAll, expect, it, vi } from 'vitest';

import { runTestServer } from '../testing/testServer';

const dataDir = await mkdtemp(join(tmpdir(), 'orlenta-legal-'));
afterAll(() => rm(dataDir, { recursive: true, force: true }));
const { urlOf } = runTestServer({ dataDir, providers: { google: { webClientId: 'web' } } });

const read = async (path: string) => (await fetch(urlOf() + path)).text();

it('names only the services that this server uses', async () => {
  const page = await read('/privacy');
  expect(page).toContain('sign in with Google,');
  expect(page).not.toMatch(/Apple|Facebook|mail service/);
});

it("prefers the operator's page for the language, then the one for all", async () => {
  expect(await read('/terms?lang=de')).toContain('<h1>Geschäftsbedingungen</h1>');
  await writeFile(join(dataDir, 'terms.html'), 'for all');
  await writeFile(join(dataDir, 'terms.de.html'), 'German');
  const pages = await Promise.all(['de', 'fr', '../de'].map((language) => read(`/terms?lang=${language}`)));
  expect(pages).toEqual(['German', 'for all', 'for all']);
});

it("shows no other text while the operator's page cannot be read, and logs why", async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  await mkdir(join(dataDir, 'privacy.de.html'));
  const answer = await fetch(`${urlOf()}/privacy?lang=de`);
  expect(answer.status).toBe(500);
  expect(await answer.text()).not.toContain('gespeichert');
  expect(log.mock.calls).toEqual([[expect.stringMatching(/\/privacy .*EISDIR/)]]);
  expect((await fetch(`${urlOf()}/privacy?lang=fr`)).status).toBe(200);
});
