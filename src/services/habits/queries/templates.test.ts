import type { HabitPreset } from '@orlenta/contract';
import { container } from 'tsyringe';
import { beforeEach, expect, it } from 'vitest';

import { GetHabitPresetsExecutor } from './habitExecutors';
import { GetRoutineQueryExecutor } from './GetRoutineQueryExecutor';
import { GetRoutineQuery } from './habitQueries';

let data: unknown;

beforeEach(() => {
  container.reset();
  const get = async () => ({ isSuccessful: true, statusCode: 200, data });
  container.registerInstance('IAppApiService', { get });
  container.registerInstance('ILocalizationService', { localize: (key: string) => key.split('_')[1] });
});

const template = (id: string, fields: Partial<HabitPreset>) => ({ id, title: id, ...fields }) as HabitPreset;

it('offers presets by category, without those that lack a title or a category', async () => {
  data = [
    template('walk', { category: 'Move' }),
    template('read', { category: 'Learn' }),
    template('', { category: 'Learn' }),
    template('lost', { category: '' }),
    template('run', { category: 'Move' }),
  ];
  const presets = (await new GetHabitPresetsExecutor().executeAsync()).data!;
  const titles = Object.entries(presets).map(([name, list]) => [name, ...list.map(({ title }) => title)]);
  expect(titles).toEqual([
    ['Move', 'walk', 'run'],
    ['Learn', 'read'],
  ]);
});

it('makes new habits from a routine, by how often they come', async () => {
  data = [
    template('once', { isRepeated: false, repeatFrequency: 1 }),
    template('weekly', { isRepeated: true, repeatFrequency: 1, goalUnit: 0 }),
    template('never', { isRepeated: true, repeatFrequency: null }),
    template('daily', { isRepeated: true, repeatFrequency: 0, endDate: '2026-01-01' }),
  ];
  const sections = (await new GetRoutineQueryExecutor().executeAsync(new GetRoutineQuery('morning'))).data!;
  const habit = { id: null, routineId: 'morning', isCustom: false, endDate: null };
  expect(sections).toMatchObject([
    { sectionTitle: 'dailyTaskSection', data: [{ isSelected: true, item: { ...habit, presetId: 'daily' } }] },
    { sectionTitle: 'weeklyTaskSection', data: [{ item: { ...habit, presetId: 'weekly', goalUnit: 0 } }] },
    { sectionTitle: 'oneTimeTaskSection', data: [{ item: { presetId: 'once', repeatFrequency: -1 } }] },
  ]);
});

it('treats a response without content as missing', async () => {
  data = '';
  expect(await new GetHabitPresetsExecutor().executeAsync()).toEqual({ isSuccessful: false });
});
