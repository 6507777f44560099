import type { LogEntry } from '@orlenta/contract';
import { scaleWidth } from '@orlenta/lumetra';
import { expect, it } from 'vitest';

import type { JournalDay, JournalHabitItem } from '#/services/journal/queries';

import { layOutDay } from './gridLayout';

/** Each card as "start,top widthxheight" in units of the design, without the strip's inset. */
function slotsOf(habitCount: number, logs?: Record<string, string[]>) {
  const habits = Array.from({ length: habitCount }, () => ({}) as JournalHabitItem);
  const entries = Object.entries(logs ?? {}).map(
    ([type, values]) => ({ type, data: values.map((data) => ({ data })) }) as LogEntry,
  );
  const { cells } = layOutDay({
    completedHabitItems: [habits.slice(0, 7), habits.slice(7)].filter((group) => group.length > 0),
    loggingItems: logs ? [entries] : [],
  } as JournalDay);
  const units = (length: number) => Math.round(length / scaleWidth(1));
  return cells.map(
    ({ start, top, width, height }) => `${units(start) - 24},${units(top)} ${units(width)}x${units(height)}`,
  );
}

const THREE = ['0,0 132x110', '0,122 132x110', '144,0 132x232'];
const SIX = [...THREE, '288,0 276x110', '288,122 132x110', '432,122 132x110'];

it.each([
  [1, THREE.slice(0, 1)],
  [2, THREE.slice(0, 2)],
  [3, THREE],
  [4, [...THREE, '288,0 276x110']],
  [5, [...THREE, '288,0 276x110', '288,122 276x110']],
  [6, SIX],
  [7, [...SIX, '576,0 132x232']],
  [8, [...SIX, '576,0 132x232', '720,0 132x110']],
])('places %i habits', (count, slots) => {
  expect(slotsOf(count)).toEqual(slots);
});

const MOOD = '0,0 132x232';

it.each<[string, Record<string, string[]>, string[]]>([
  ['a mood', { mood: ['0'] }, [MOOD, '144,0 132x232']],
  ['an unknown mood', { mood: ['7'] }, [MOOD, '144,0 132x232']],
  ['no mood', { note: ['Hello'] }, ['0,0 132x232']],
  ['feelings alone', { mood: ['1'], feeling: ['0'] }, [MOOD, '144,0 276x232', '432,0 132x232']],
  [
    'everything',
    { mood: ['1'], feeling: ['0'], feeling_influencer: ['4'], note: ['Hello'] },
    [MOOD, '144,0 276x110', '144,122 276x110', '432,0 276x232', '720,0 132x232'],
  ],
  [
    'entries with nothing to show',
    { mood: ['1'], feeling: ['99'], feeling_influencer: ['4'], note: [''] },
    [MOOD, '144,0 276x232', '432,0 132x232'],
  ],
])('places a reflection with %s before a single habit', (_, logs, slots) => {
  expect(slotsOf(1, logs)).toEqual(slots);
});
