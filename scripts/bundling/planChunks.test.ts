import { expect, it } from 'vitest';

import { planChunks } from './planChunks';

const module = (imports: string[] = [], lazyImports: string[] = [], bytes = 100) => ({
  code: 'x'.repeat(bytes),
  imports,
  lazyImports,
});

it('keeps what lazy screens share out of the entry, and gives every lazy import all that it needs', () => {
  const modules = new Map(
    Object.entries({
      main: module(['theme'], ['today', 'calendar', 'theme']),
      theme: module(),
      today: module(['theme', 'list', 'date']),
      calendar: module(['list', 'date'], ['picture']),
      picture: module(['date']),
      list: module(['today-row'], [], 50_000),
      'today-row': module(['list']),
      date: module(),
      unused: module(),
    }),
  );
  expect(planChunks(modules, ['main'])).toEqual({
    entry: ['main', 'theme'],
    chunks: [
      { neededBy: ['today'], ids: ['today', 'date'] },
      { neededBy: ['today', 'calendar'], ids: ['list', 'today-row'] },
      { neededBy: ['calendar'], ids: ['calendar', 'date'] },
      { neededBy: ['picture'], ids: ['picture', 'date'] },
    ],
  });
});
