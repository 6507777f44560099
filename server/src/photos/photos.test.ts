import type { UserInfo } from '@orlenta/contract';
import sharp from 'sharp';
import { expect, it, vi } from 'vitest';

import { type Person, runTestServer } from '../testing/testServer';

const { newPerson, server } = runTestServer();

const picture = (width = 800, height = 600) =>
  sharp({ create: { width, height, channels: 3, background: 'red' } });
const jpeg = await picture().jpeg().toBuffer();

async function newAddress(person: Person) {
  const { body } = await person.post<{ bucket: string; fileName: string; url: string }>(
    '/api/v1/file/upload/url',
  );
  return { url: body.url, imageUrl: `${server().url}/${body.bucket}/${body.fileName}` };
}

async function put(url: string, content: Buffer, headers = {}) {
  const body = new Uint8Array(content);
  return (await fetch(url, { method: 'PUT', headers: { 'Content-Type': 'image/jpg', ...headers }, body }))
    .status;
}

const statusOf = async (url: string) => (await fetch(url)).status;

async function setPhoto(person: Person, content: Buffer = jpeg) {
  const { url, imageUrl } = await newAddress(person);
  await put(url, content);
  await person.post('/api/v1/user/photo', { imageUrl });
  return imageUrl;
}

it.each(['jpeg', 'png', 'webp'] as const)(
  'stores a %s as a square JPEG without its metadata',
  async (format) => {
    const person = await newPerson();
    const upload = await picture()
      .withExif({ IFD0: { Artist: 'Ada Berg' } })
      .toFormat(format)
      .toBuffer();
    expect((await sharp(upload).metadata()).exif).toBeDefined();
    await setPhoto(person, upload);

    const { imageUrl } = (await person.get<UserInfo>('/api/v1/user')).body;
    const stored = await sharp(await (await fetch(imageUrl!)).arrayBuffer()).metadata();
    expect([stored.format, stored.width, stored.height, stored.exif]).toEqual(['jpeg', 500, 500, undefined]);
  },
);

it.each([
  ['an SVG', Buffer.from('<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"/>'), 400],
  ['a GIF', await picture().gif().toBuffer(), 400],
  ['half a JPEG', jpeg.subarray(0, 200), 400],
  ['too many pixels', await picture(7200, 7200).png({ compressionLevel: 3 }).toBuffer(), 400],
  ['too many bytes', Buffer.concat([jpeg, Buffer.alloc(5_000_000)]), 413],
])('refuses %s', async (_name, content, status) => {
  const { url, imageUrl } = await newAddress(await newPerson());
  // The server may close the connection before all of a large body has been sent.
  expect(await put(url, content).catch(() => 413)).toBe(status);
  expect(await statusOf(imageUrl)).toBe(404);
});

it('never turns the bytes of an upload into JSON, which would block all other requests', async () => {
  const { url } = await newAddress(await newPerson());
  const toJSON = vi.spyOn(Buffer.prototype, 'toJSON');
  expect(await put(url, jpeg, { 'Idempotency-Key': 'photo' })).toBe(204);
  expect(toJSON).not.toHaveBeenCalled();
});

it('takes one upload for an address, only with its key, and only for a while', async () => {
  const person = await newPerson();
  const [first, late] = [await newAddress(person), await newAddress(person)];
  expect(await put(first.imageUrl, jpeg)).toBe(404);
  expect(await put(first.imageUrl + new URL(late.url).search, jpeg)).toBe(404);
  expect((await Promise.all([put(first.url, jpeg), put(first.url, jpeg)])).sort()).toEqual([204, 404]);

  await server()
    .db.updateTable('photo')
    .set({ endsAt: new Date(0) })
    .where('accountId', '=', person.id)
    .execute();
  expect(await put(late.url, jpeg)).toBe(404);
});

it("deletes a photo that is replaced or removed, and lets nobody take another user's", async () => {
  const [person, otherUser] = [await newPerson(), await newPerson()];
  const [old, current] = [await setPhoto(person), await setPhoto(person)];
  expect((await otherUser.post('/api/v1/user/photo', { imageUrl: current })).status).toBe(404);
  await otherUser.delete('/api/v1/user/photo');
  expect([await statusOf(old), await statusOf(current)]).toEqual([404, 200]);

  await person.delete('/api/v1/user/photo');
  expect(await statusOf(current)).toBe(404);
});

it('names the present address of a picture that was stored under another one', async () => {
  const person = await newPerson();
  const imageUrl = await setPhoto(person);
  const store = (address: string) =>
    server().db.updateTable('account').set({ imageUrl: address }).where('id', '=', person.id).execute();
  const answered = async () => (await person.get<UserInfo>('/api/v1/user')).body.imageUrl;

  await store(imageUrl.replace(server().url, 'https://former.example'));
  expect(await answered()).toBe(imageUrl);
  const elsewhere = 'https://photos.store.example/ada.jpg';
  await store(elsewhere);
  expect(await answered()).toBe(elsewhere);
});

it('deletes the photo with its account', async () => {
  const person = await newPerson();
  const imageUrl = await setPhoto(person);
  expect(await statusOf(imageUrl)).toBe(200);
  await person.delete('/api/v1/user');
  expect(await statusOf(imageUrl)).toBe(404);
});
