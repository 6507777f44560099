import { expect, it } from 'vitest';

import { journalMonths } from '#/services/journal/journalMonths';

import { closestDay } from './journalRows';

const logs = ['2026-01-20', '2026-12-24', '2027-02-03', '2027-02-10'].map((day) => ({
  type: 'mood',
  date: `${day}T12:00`,
  data: [],
}));
const sections = journalMonths({ logs }, { localize: () => '', localizeNum: String });

it.each([
  ['the day itself', '2027-02-03', '2027-02-03'],
  ['the last day before', '2026-06-01', '2026-01-20'],
  ['the newest day, not the same month of the year before', '2027-01-20', '2027-02-10'],
])('opens on %s', (_, wanted, found) => {
  expect(closestDay(sections, new Date(`${wanted}T18:00`))?.date).toBe(
    new Date(`${found}T00:00`).toISOString(),
  );
});
