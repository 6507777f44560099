import { LumetraEmojis } from '@orlenta/lumetra';
import { expect, it } from 'vitest';

import { library } from '../../server/src/discover/library';

// The back end doesn't know the design system, so it can't check this when it reads the files.
it.each([...library.routines])('every symbol in routines/%s.yaml is an emoji of the app', (_id, routine) => {
  const symbols = routine.get('en')!.map(({ row }) => row.symbol);
  expect(symbols.filter((symbol) => !LumetraEmojis[symbol])).toEqual([]);
});
