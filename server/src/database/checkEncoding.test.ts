import { expect, it, onTestFinished } from 'vitest';

import { newDatabase } from '../testing/newDatabase';
import { openDatabase } from './openDatabase';

it.runIf(process.env.TEST_DATABASE_URL)(
  'asks for another database than a new one without emojis',
  async () => {
    const database = (await newDatabase("encoding 'LATIN1' locale 'C' template template0"))!;
    onTestFinished(database.drop);
    await expect(openDatabase({ url: database.url })).rejects.toThrow(/LATIN1.* createdb .*--encoding=UTF8/);
  },
);
