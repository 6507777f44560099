import { once } from 'node:events';
import { mkdtemp, readdir, rm } from 'node:fs/promises';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';

import fastify from 'fastify';
import { SMTPServer } from 'smtp-server';
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';

import { runTestServer } from '../testing/testServer';
import { deliverMail } from './deliverMail';
import { Outbox } from './Outbox';

const { server } = runTestServer();

let folder: string;
let smtp: SMTPServer;
let received: string[];
/** The status codes with which the next recipients are refused. */
let refusals: number[];

beforeEach(async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  folder = await mkdtemp(join(tmpdir(), 'orlenta-mail-'));
  received = [];
  refusals = [];
  smtp = new SMTPServer({
    disabledCommands: ['STARTTLS'],
    disableReverseLookup: true,
    allowInsecureAuth: true,
    onAuth: ({ username, password }, _session, done) =>
      done(null, { user: password === 'p@ss' ? username : undefined }),
    onRcptTo(_address, _session, done) {
      const responseCode = refusals.shift();
      done(responseCode ? Object.assign(new Error('No'), { responseCode }) : undefined);
    },
    onData: (stream, _session, done) =>
      void text(stream).then((mail) => {
        received.push(mail);
        done();
      }),
  });
  await once(smtp.listen(0, '127.0.0.1'), 'listening');
});

afterEach(async () => {
  smtp.close();
  await rm(folder, { recursive: true });
});

const smtpUrl = (password: string) =>
  `smtp://orlenta:${password}@127.0.0.1:${(smtp.server.address() as AddressInfo).port}`;

/** Simulates one process of the back end. */
function startSender(url = smtpUrl('p%40ss')): Outbox {
  const outbox = new Outbox(folder);
  const app = fastify().decorate('db', server().db).decorate('outbox', outbox);
  deliverMail(app, { url, from: 'Orlenta <hello@example.com>' });
  onTestFinished(() => app.close());
  return outbox;
}

const aMail = (to = 'ada@example.com') => ({
  accountId: 'ada',
  to,
  subject: 'Grüße\r\nBcc: eve@example.com',
  text: 'Hello',
});
const emptied = () => expect.poll(() => readdir(folder)).toEqual([]);

it.each([
  ['taken at once', [], 1],
  ['taken after a passing failure', [451], 1],
  ['refused for good', [550], 0],
])('empties the outbox of a mail that is %s', async (_name, codes, arrivals) => {
  refusals = [...codes];
  await startSender().send(aMail());
  await emptied();
  expect(received).toHaveLength(arrivals);
  for (const mail of received) {
    expect(mail).toMatch(/^From: Orlenta <hello@example.com>\r\nTo: ada@example.com\r\nSubject: =\?UTF-8\?/m);
    expect(mail).toMatch(/\r\n\r\nHello\r\n$/);
    expect(mail).not.toMatch(/^Bcc/m);
  }
});

it('sends each waiting mail once when two processes share the folder', async () => {
  for (const name of ['a', 'b', 'c', 'd']) await new Outbox(folder).send(aMail(`${name}@example.com`));
  startSender();
  startSender();
  await emptied();
  expect(received.map((mail) => /^To: (\w)/m.exec(mail)![1]).sort()).toEqual(['a', 'b', 'c', 'd']);
});

it.each([
  ['the SMTP server refuses the password', () => smtpUrl('wrong'), 'password in SMTP_URL (535)'],
  ['port 587 expects STARTTLS', () => 'smtps://127.0.0.1:587', 'begin with smtp:// and end with ?requireTLS'],
  ['port 465 expects TLS', () => 'smtp://127.0.0.1:465', 'begin with smtps://'],
  [
    'the port speaks no TLS, in one line',
    () => smtpUrl('p%40ss').replace('smtp', 'smtps'),
    /wrong version.*:$/,
  ],
])('says at the start that %s', async (_reason, url, line) => {
  startSender(url());
  await expect.poll(() => vi.mocked(console.error).mock.calls.join()).toMatch(line);
});
