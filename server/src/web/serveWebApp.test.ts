import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliCompressSync, gzipSync } from 'node:zlib';

import fastify from 'fastify';
import { afterAll, beforeAll, expect, it } from 'vitest';

import { handleErrors } from '../http/handleErrors';
import { addSecurityHeaders } from './securityHeaders';
import { serveWebApp } from './serveWebApp';

const app = fastify();
const bundle = '/_expo/static/js/index-1234.js';
let folder: string;
let url: string;

beforeAll(async () => {
  folder = await mkdtemp(join(tmpdir(), 'orlenta-web-'));
  await mkdir(join(folder, '_expo/static/js'), { recursive: true });
  await writeFile(join(folder, 'index.html'), '<title>Orlenta</title><script>start()</script>');
  await mkdir(join(folder, 'gallery'));
  await writeFile(join(folder, 'gallery/index.html'), '<title>Gallery</title><script>start()</script>');
  await writeFile(join(folder, bundle), 'plain');
  await writeFile(join(folder, `${bundle}.br`), brotliCompressSync('brotli'));
  await writeFile(join(folder, `${bundle}.gz`), gzipSync('gzip'));
  app.decorate('publicUrl', () => 'https://habits.example/app');
  addSecurityHeaders(app);
  handleErrors(app);
  await serveWebApp(app, folder);
  url = await app.listen({ host: 'localhost', port: 0 });
});

afterAll(async () => {
  await app.close();
  await rm(folder, { recursive: true });
});

it.each([
  ['br, gzip', 'brotli', 'br'],
  ['gzip', 'gzip', 'gzip'],
  ['identity', 'plain', null],
])('serves a bundle for a year, in the encoding for a browser with %s', async (accepted, text, encoding) => {
  const answer = await fetch(url + bundle, { headers: { 'Accept-Encoding': accepted } });
  expect(await answer.text()).toBe(text);
  expect(answer.headers.get('content-encoding')).toBe(encoding);
  expect(answer.headers.get('content-type')).toContain('javascript');
  expect(answer.headers.get('cache-control')).toBe('public, max-age=31536000, immutable');
  expect(answer.headers.get('x-content-type-options')).toBe('nosniff');
  expect(answer.headers.get('vary')?.toLowerCase()).toContain('accept-encoding');
});

it('sends whole files, because thousands of ranges would take half a second', async () => {
  const answer = await fetch(url + bundle, {
    headers: { Range: 'bytes=0-0', 'Accept-Encoding': 'identity' },
  });
  expect([answer.status, await answer.text()]).toEqual([200, 'plain']);
});

it.each(['/', '/auth', '/habit/abc?x=1.5'])(
  'answers %s with the app, never from a cache',
  async (address) => {
    const answer = await fetch(url + address);
    expect(await answer.text()).toContain('Orlenta');
    expect(answer.headers.get('cache-control')).toBe('no-cache');
  },
);

it.each([
  ['/', 'Orlenta'],
  ['/index.html', 'Orlenta'],
  ['/habit/abc', 'Orlenta'],
  ['/gallery', 'Gallery'],
  ['/gallery/?page=sheets', 'Gallery'],
])('lets only the scripts of %s run, and only this site embed it', async (address, title) => {
  const [answer, next] = [await fetch(url + address), await fetch(url + address)];
  const policy = answer.headers.get('content-security-policy')!;
  const nonce = /script-src 'self' 'nonce-([^']+)'(;|$)/.exec(policy)![1]!;
  expect(await answer.text()).toBe(`<title>${title}</title><script nonce="${nonce}">start()</script>`);
  expect(await next.text()).not.toContain(nonce);
  expect(policy).toContain("frame-ancestors 'self'");
  // Safari finds no match for 'self' in the frame of an article, which loads its fonts.
  expect(policy).toMatch(
    /style-src [^;]* https:\/\/habits\.example;.* font-src [^;]* https:\/\/habits\.example;/,
  );
});

it.each(['/api/v1/nothing', '/auth/nothing', '/missing.js'])(
  'answers %s with a readable 404',
  async (address) => {
    const answer = await fetch(url + address);
    expect(answer.status).toBe(404);
    expect(await answer.json()).toMatchObject({ errorCode: 'NOT_FOUND' });
  },
);
