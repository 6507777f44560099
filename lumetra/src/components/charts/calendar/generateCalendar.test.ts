import dayjs from 'dayjs';
import { expect, it } from 'vitest';

import { generateCalendar, getCalendarDateIndexConvention } from './generateCalendar';

it.each([
  ['2024-01-10', '2024-03-20', ['2024-03', '2024-02', '2024-01']],
  ['2023-12-31', '2024-01-01', ['2024-01', '2023-12']],
  ['2024-02-01', '2024-03-31', ['2024-03', '2024-02']],
  ['2024-03-19', '2024-03-20', ['2024-03']],
  ['2024-05-01', '2024-03-20', []],
  ['no date', '2024-03-20', []],
])('the history from %s to %s has the months %j', (minimumDate, maximumDate, expected) => {
  const months = generateCalendar({ minimumDate, maximumDate, firstDayOfWeek: 0 });
  expect(months.map(({ month }) => dayjs(month).format('YYYY-MM'))).toEqual(expected);
});

it.each([
  ['2021-01-15', 1, 5, '2020_11_28', '2021_0_31'],
  ['2020-12-15', 0, 5, '2020_10_29', '2021_0_2'],
  ['2015-02-15', 0, 4, '2015_1_1', '2015_1_28'],
  ['2024-03-15', 6, 6, '2024_1_24', '2024_3_5'],
])(
  'the month of %s, with weeks that begin on day %i, has %i rows from %s to %s',
  (date, firstDayOfWeek, ...expected) => {
    const { weeks } = generateCalendar({ minimumDate: date, maximumDate: date, firstDayOfWeek })[0]!;
    const keys = weeks.flatMap(({ days }) => days).map(getCalendarDateIndexConvention);
    expect([weeks.length, keys[0], keys.at(-1)]).toEqual(expected);
  },
);
