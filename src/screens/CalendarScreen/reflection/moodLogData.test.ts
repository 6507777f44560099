import { LumetraEmojis } from '@orlenta/lumetra';
import { expect, it } from 'vitest';

import { feelingToEmojiMap, getFeelingsWithEmojisForMood } from './feelings';
import { influencedFeelingToEmojiMap } from './influences';
import { getMoodLogDataFromApiLogData } from './moodLogData';

const log = (type: string, ...values: string[]) => ({
  type,
  date: '2027-03-09T10:00:00Z',
  data: values.map((data) => ({ data, dataType: null })),
});

it.each([
  [['0'], 0],
  [[' 2 '], 2],
  [[''], 0],
  [['7'], undefined],
  [['2x'], undefined],
  [['Great'], undefined],
  [[], undefined],
])('reads the mood %j as %s', (values, mood) => {
  expect(getMoodLogDataFromApiLogData([[log('mood', ...values)], [log('mood', '4')]])?.mood).toBe(mood);
});

it('keeps order and repeats of the tags, and leaves out unknown ones', () => {
  const summary = getMoodLogDataFromApiLogData([
    [log('mood', '1'), log('feeling', '3', '26', '0', 'constructor', '0'), log('feeling_influencer', '16')],
  ]);
  expect(summary?.feelings?.map(({ textKey }) => textKey)).toEqual([
    'moodChip_proud_text',
    'moodChip_happy_text',
    'moodChip_happy_text',
  ]);
  expect(summary).toMatchObject({ influencedFeelings: [], note: undefined });
});

it.each([
  [2, '12 13 10 8 4 11 14 15 16'],
  [5, ''],
  [NaN, ''],
])('offers for the mood %d the stored numbers "%s"', (mood, ids) => {
  expect(
    getFeelingsWithEmojisForMood(mood)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(ids);
});

it('has a picture for every feeling and influence', () => {
  const keys = [...Object.values(feelingToEmojiMap), ...Object.values(influencedFeelingToEmojiMap)];
  expect(keys.filter((key) => !(key in LumetraEmojis))).toEqual([]);
});
