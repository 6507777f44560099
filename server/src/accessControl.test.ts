import type { ErrorRecord, Habit } from '@orlenta/contract';
import { expect, it } from 'vitest';

import { aHabit, runTestServer } from './testing/testServer';

const { call, newPerson, signIn } = runTestServer();
const now = new Date().toISOString();

async function newOwner() {
  const owner = await newPerson();
  const subhabits = [{ id: null, habitId: null, title: 'Step', isCompleted: false }];
  const { body } = await owner.post<Habit[]>('/api/v1/habit', [
    aHabit({ subhabits, isReminderEnabled: true }),
  ]);
  const habit = body[0]!;
  await owner.post('/api/v1/habit/complete', { habitId: habit.id, completionDate: now });
  await owner.post('/api/v1/log', {
    logData: [{ type: 'note', data: ['secret'] }],
    date: now,
    startDate: now,
    endDate: now,
  });
  await owner.post('/api/v1/user/onboard', { nickname: 'Ada' });
  await owner.post('/api/v1/user/open-app/log', { date: now });
  const { body: device } = await owner.post<{ id: string }>('/api/v1/device', { platform: 'ios' });
  return { owner, habit, device };
}

type Paths = [method: 'GET' | 'POST' | 'DELETE', path: string, body?: unknown][];

const pathsTo = (habit: Habit, deviceId: string): Paths => {
  const { id: habitId, subhabits } = habit;
  const day = { startDate: now, endDate: now };
  return [
    ['GET', `/api/v1/habit/${habitId}`],
    ['GET', `/api/v1/habit/${habitId}/${now}`],
    ['GET', `/api/v1/user/habitStreak/${habitId}`],
    ['POST', '/api/v1/habit', [{ ...habit, title: 'Stolen' }]],
    ['POST', '/api/v1/habit', [{ ...habit, id: null, newId: habitId, title: 'Stolen' }]],
    ['POST', '/api/v1/habit/complete', { habitId, completionDate: now }],
    ['POST', '/api/v1/habit/skip', { habitId, skipDate: now }],
    ['POST', '/api/v1/habit/sticker', { habitId, sticker: 'Wow' }],
    ['POST', '/api/v1/habit/subhabit/complete', [{ subhabitId: subhabits![0]!.id, completionDate: now }]],
    ['DELETE', `/api/v1/habit/${habitId}`],
    // These contain no id: they must only reach the caller's own data.
    ['GET', `/api/v1/habit/details/${now}/${now}`],
    ['GET', `/api/v1/habit/summary/${now}/${now}`],
    ['GET', '/api/v1/habit/list'],
    ['GET', '/api/v1/habit/reminders'],
    ['GET', `/api/v1/journal/${now}/${now}`],
    ['GET', '/api/v1/user/habitStreak/9/1'],
    ['GET', '/api/v1/user/detail'],
    ['GET', '/api/v1/user/summary'],
    ['GET', '/api/v1/user/timezone'],
    ['GET', '/api/v1/user'],
    ['POST', '/api/v1/device', { id: deviceId, platform: 'stolen' }],
    ['POST', '/api/v1/log', { ...day, date: now, logData: [] }],
    ['DELETE', '/api/v1/log', { ...day, types: ['note'] }],
    ['POST', '/api/v1/user/onboard', { nickname: 'Eve' }],
    ['POST', '/api/v1/user/open-app/log', { date: now }],
    ['POST', '/api/v1/user/timezone', { timezone: 'Asia/Tokyo' }],
    ['POST', '/api/v1/user/language', { language: 'xx' }],
    ['POST', '/api/v1/user/country', { country: 'XX' }],
    ['POST', '/api/v1/user', { name: 'Eve', surname: 'Eve' }],
    ['POST', '/api/v1/user/photo', { imageUrl: 'https://example.com/eve.png' }],
    ['DELETE', '/api/v1/user/photo'],
    ['POST', '/api/v1/user/terms/approve'],
    ['POST', '/api/v1/password/change', { currentPassword: 'guess', newPassword: 'new one' }],
    ['POST', '/api/v1/user/reset?dataType=all'],
    ['POST', '/api/v1/device/logout', { refreshToken: 'REFRESH', deviceId }],
    ['DELETE', '/api/v1/user'],
  ];
};
const NAMES_THE_HABIT = 10;

it('shows and changes nothing of another user, on any path', async () => {
  const { owner, habit, device } = await newOwner();
  const everything = async () =>
    Promise.all(
      [
        '/api/v1/habit/list',
        `/api/v1/journal/${now}/${now}`,
        '/api/v1/user/detail',
        '/api/v1/user',
        '/api/v1/user/timezone',
      ].map((path) => owner.get(path)),
    );
  const before = await everything();

  for (const [index, [method, path, body]] of pathsTo(habit, device.id).entries()) {
    const otherUser = await newPerson();
    const request = JSON.parse(
      JSON.stringify(body ?? null).replace('REFRESH', owner.tokens.refresh_token),
    ) as unknown;
    const answer = await call(method, path, {
      body: request ?? undefined,
      headers: { Authorization: otherUser.Authorization },
    });
    if (index < NAMES_THE_HABIT) expect([path, answer.status]).toEqual([path, 404]);
    expect(JSON.stringify(answer.body)).not.toMatch(/secret|Ada|Read/);
  }
  expect(await everything()).toEqual(before);
  expect(
    (await signIn({ grant_type: 'refresh_token', refresh_token: owner.tokens.refresh_token })).status,
  ).toBe(200);
});

it.each([
  ['no token', {}],
  ['an empty header', { Authorization: '' }],
  ['a token that never was', { Authorization: 'Bearer nobody' }],
])('denies access with %s', async (_name, headers) => {
  const { habit, device } = await newOwner();
  for (const [method, path, body] of pathsTo(habit, device.id)) {
    const answer = await call<ErrorRecord>(method, path, { body, headers });
    expect([path, answer.status, answer.body.errorCode]).toEqual([path, 401, 'NOT_SIGNED_IN']);
  }
});

it.each([
  ['broken JSON', 'POST', '/api/v1/habit', '[{', 400, 'NOT_VALID'],
  [
    'JSON nested 7,000 deep',
    'POST',
    '/api/v1/user/onboard',
    `{"a":${'['.repeat(7000)}${']'.repeat(7000)}}`,
    400,
    'NOT_VALID',
  ],
  [
    'thousands of empty records',
    'POST',
    '/api/v1/telemetry',
    `{"deviceId":"x","events":[],"crashReports":[],"more":[${'{},'.repeat(60_000)}{}]}`,
    400,
    'NOT_VALID',
  ],
  ['a leap second', 'POST', '/api/v1/user/open-app/log', '{"date":"2026-12-31T23:59:60Z"}', 400, 'NOT_VALID'],
  [
    'an offset without minutes',
    'POST',
    '/api/v1/user/open-app/log',
    '{"date":"2026-12-31T10:00:00+05"}',
    400,
    'NOT_VALID',
  ],
  ['the year 100', 'POST', '/api/v1/user/open-app/log', '{"date":"0100-01-01T10:00:00Z"}', 400, 'NOT_VALID'],
  ['a broken escape in the path', 'GET', '/api/v1/habit/%', undefined, 400, 'NOT_VALID'],
  ['no body', 'POST', '/api/v1/habit', '', 400, 'NOT_VALID'],
  ['a change of no name', 'POST', '/api/v1/user', '{}', 400, 'NOT_VALID'],
  ['a mountain of text', 'POST', '/api/v1/log', `"${'x'.repeat(300_000)}"`, 413, 'TOO_LARGE'],
  [
    'a character that no database takes',
    'POST',
    '/api/v1/user',
    '{"name":"\\u0000","surname":""}',
    400,
    'NOT_VALID',
  ],
  ['an identifier that is none', 'DELETE', "/api/v1/habit/'; drop table habit", '', 404, 'NOT_FOUND'],
  [
    'an end before the start',
    'GET',
    `/api/v1/journal/${now}/2020-01-01T00:00:00Z`,
    undefined,
    400,
    'NOT_VALID',
  ],
  [
    'a thousand years',
    'GET',
    `/api/v1/habit/summary/1026-01-01T00:00:00Z/${now}`,
    undefined,
    400,
    'NOT_VALID',
  ],
])('rejects %s with an error record', async (_name, method, path, text, status, errorCode) => {
  const { Authorization } = await newPerson();
  const answer = await call<ErrorRecord>(method, path, {
    text,
    headers: { Authorization, 'Content-Type': 'application/json' },
  });
  expect(answer).toEqual({
    status,
    body: {
      errorCode,
      errorMessage: expect.stringMatching(/^[A-Z].*\.$/),
      correlationId: expect.any(String),
    },
  });
});
