import { LumetraPubSub, PersonChangedPubSubData } from '@orlenta/lumetra';
import { expect, it, vi } from 'vitest';

import { useDateSelectionFromWeeklyCalendarStore as selection } from '#/stores';

import { followCalendarDay, showNewDay } from './followCalendarDay';

const [monday, mondayNight, tuesday, wednesday, thursday, friday] = [
  new Date(2026, 2, 9, 8),
  new Date(2026, 2, 9, 23, 59),
  new Date(2026, 2, 10, 0, 0, 1),
  new Date(2026, 2, 11, 9),
  new Date(2026, 2, 12, 9),
  new Date(2026, 2, 13, 9),
].map((date) => date.toISOString()) as [string, string, string, string, string, string];

it.each([
  ['today stays on the same day', monday, true, mondayNight, { selectedDate: monday, isToday: true }],
  ['today moves on at midnight', monday, true, tuesday, { selectedDate: tuesday, isToday: true }],
  ['a picked day stays', monday, false, thursday, { selectedDate: monday, isToday: false }],
  ['until the week strip has moved past it', monday, false, friday, { selectedDate: friday, isToday: true }],
  ['a picked tomorrow becomes today', tuesday, false, tuesday, { selectedDate: tuesday, isToday: true }],
])('%s', (_name, selectedDate, isToday, now, expected) => {
  selection.setState({ selectedDate, isToday });
  showNewDay(new Date(now));
  expect(selection.getState()).toEqual(expected);
});

it.each([
  ['west', 'America/Los_Angeles', '2026-03-09T06:00:00+01:00'],
  ['east', 'Asia/Tokyo', '2026-03-09T20:00:00+01:00'],
])('a picked day stays after a journey %s', (_direction, timeZone, picked) => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  selection.setState({ selectedDate: new Date(picked).toISOString(), isToday: false });
  vi.stubEnv('TZ', timeZone);
  showNewDay(new Date('2026-03-11T12:00:00Z'));
  const { selectedDate, isToday } = selection.getState();
  expect([new Date(selectedDate).getDate(), isToday]).toEqual([9, false]);
  vi.unstubAllEnvs();
});

it('begins on today in another window, and for the next user', () => {
  vi.useFakeTimers({ now: new Date(wednesday) });
  const begin = {
    window: followCalendarDay,
    user: () => LumetraPubSub.publishSync(new PersonChangedPubSubData({})),
  };
  for (const start of [begin.window, begin.user, begin.window]) {
    selection.setState({ selectedDate: monday, isToday: false });
    start();
    expect(selection.getState()).toEqual({ selectedDate: wednesday, isToday: true });
  }
  vi.useRealTimers();
});
