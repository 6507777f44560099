import { Command, CommandBus, Query, QueryProcessor } from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { beforeAll, expect, it } from 'vitest';

import { registerList } from './registration';

const built: string[] = [];
const recorded: unknown[][] = [];

class Save extends Command {
  constructor(readonly identifier = 'Save') {
    super();
  }
}

class Count extends Query<number> {
  constructor(readonly identifier = 'Count') {
    super();
  }
}

class OldSaveHandler {
  readonly identifier: string = 'Save';
  constructor() {
    built.push(new.target.name);
  }
  async handleAsync(command: Command) {
    command.errorMessage = this.constructor.name;
  }
}

class SaveHandler extends OldSaveHandler {}

class BrokenHandler extends OldSaveHandler {
  override readonly identifier = 'Broken';
  constructor() {
    super();
    throw new Error('no storage');
  }
}

class CountExecutor {
  readonly identifier = 'Count';
  execute = () => 3;
  executeAsync = async () => 4;
}

beforeAll(() => {
  container.reset();
  container.registerInstance('ICrashlyticsService', {
    recordError: (error: Error, tag: string) => recorded.push([error.message, tag]),
  });
  registerList('IAsyncCommandHandler', { OldSaveHandler, BrokenHandler, SaveHandler });
  registerList('IQueryExecutor', { CountExecutor });
  registerList('IAsyncQueryExecutor', { CountExecutor });
});

it('reaches the handler bound last, builds each once, and does without the one that breaks', async () => {
  for (const bus of [new CommandBus(), new CommandBus()]) {
    const command = new Save();
    await bus.sendAsync(command);
    expect(command.errorMessage).toBe('SaveHandler');
  }
  expect(built).toEqual(['OldSaveHandler', 'BrokenHandler', 'SaveHandler']);
  expect(recorded).toEqual([['no storage', 'BrokenHandler.constructor']]);
});

it('executes queries', async () => {
  expect(new QueryProcessor().process(new Count())).toBe(3);
  expect(await new QueryProcessor().processAsync(new Count())).toBe(4);
});

it.each([
  ['No ICommandHandler found with id: Save', () => new CommandBus().send(new Save())],
  ['No IAsyncCommandHandler found with id: save', () => new CommandBus().sendAsync(new Save('save'))],
  ['No IQueryExecutorExecutor found with id: Sum', () => new QueryProcessor().process(new Count('Sum'))],
  ['No IAsyncQueryExecutor found with id: Sum', () => new QueryProcessor().processAsync(new Count('Sum'))],
])('fails at the call: %s', (message, dispatch) => {
  expect(dispatch).toThrow(message);
});
