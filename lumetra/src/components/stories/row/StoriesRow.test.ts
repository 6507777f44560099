import { container } from 'tsyringe';
import { expect, it, vi } from 'vitest';

import type { MarkStoryAsSeenCommand, StoryListItem } from '../../../services/contentApi';
import { StoriesRow } from './StoriesRow';

const storiesNamed = (...ids: string[]): StoryListItem[] =>
  ids.map((id) => ({ id, title: id, thumbnail: '', isSeen: false }));
const twoPages = { data: [1, 2].map((page) => ({ id: String(page), image: `remote/${page}` })) };

async function newRow({ isRTL = false } = {}) {
  const server = {
    list: vi.fn(async (): Promise<object> => ({ data: storiesNamed('a', 'b', 'c') })),
    items: vi.fn(async (_id: string): Promise<object> => twoPages),
    order: vi.fn((data: StoryListItem[]): object => ({ data })),
    mark: vi.fn(async (_id: string) => true),
  };
  const processAsync = (query: { identifier: string; storyId: string; data: StoryListItem[] }) => {
    if (query.identifier === 'GetStoryList') return server.list();
    return query.identifier === 'GetStoryItems' ? server.items(query.storyId) : server.order(query.data);
  };
  const sendAsync = async (command: MarkStoryAsSeenCommand) =>
    (command.result = await server.mark(command.model.id));
  container.reset();
  container.registerInstance('IQueryProcessor', { processAsync });
  container.registerInstance('ICommandBus', { sendAsync });
  container.registerInstance('ICacheService', { getCachedUrl: async (url: string) => `cached/${url}` });
  container.registerInstance('II18NService', { isRTL });
  const showError = vi.fn();
  const row = new StoriesRow(showError);
  await row.load('general');
  const shown = () => row.store.getState().stories?.map(({ id, isSeen }) => (isSeen ? `${id} seen` : id));
  return { row, server, showError, shown };
}

function deferred<Value>() {
  let resolve!: (value: Value) => void;
  return { promise: new Promise<Value>((done) => (resolve = done)), resolve };
}

it.each([{}, { errorMessage: 'Down' }])(
  'keeps the row and the stored order when the list fails with %o',
  async (answer) => {
    const { row, server, showError, shown } = await newRow();
    server.list.mockResolvedValue(answer);
    await row.load('general');
    expect(shown()).toEqual(['a', 'b', 'c']);
    expect(server.order).toHaveBeenCalledTimes(1);
    expect(showError).toHaveBeenCalledTimes(1);
  },
);

it('loads again by itself after a failure, silently, until it succeeds or its screen closes', async () => {
  vi.useFakeTimers();
  const { row, server, showError } = await newRow();
  server.list.mockResolvedValueOnce({}).mockResolvedValueOnce({});
  await row.load('general');
  await vi.advanceTimersByTimeAsync(60_000);
  expect([row.store.getState().hasFailed, server.list.mock.calls.length]).toEqual([false, 4]);
  expect(showError).toHaveBeenCalledOnce();

  server.list.mockResolvedValueOnce({});
  await row.load('general');
  row.invalidateRequests();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(server.list).toHaveBeenCalledTimes(5);
  vi.useRealTimers();
});

it('keeps the row when the display order fails', async () => {
  const { row, server, showError, shown } = await newRow();
  server.order.mockReturnValue({ errorMessage: 'No order' });
  await row.load('general');
  expect(shown()).toEqual(['a', 'b', 'c']);
  expect(showError).toHaveBeenCalledExactlyOnceWith('No order');
});

it('opens on the first of two presses, leaves out a story without pages, and loads pages once', async () => {
  const { row, server } = await newRow();
  server.items.mockImplementation(async (id) => (id === 'a' ? { data: [] } : twoPages));
  await Promise.all([row.open('c'), row.open('b')]);
  expect(row.store.getState().player).toMatchObject({
    index: 1,
    data: [{ id: 'b', stories: [{ imageUrl: 'cached/remote/1' }, {}] }, { id: 'c' }],
  });
  row.close();
  await row.open('b');
  expect(server.items).toHaveBeenCalledTimes(3);
});

it('stays closed when pages fail, and tries again at the next press', async () => {
  const { row, server, showError } = await newRow();
  server.items.mockResolvedValueOnce({ errorMessage: 'Down' });
  expect(await row.open('b')).toBeUndefined();
  expect(showError).toHaveBeenCalledExactlyOnceWith('Down');
  expect(await row.open('b')).toMatchObject({ id: 'b' });
});

it('drops pages that arrive after the language has changed', async () => {
  const { row, server } = await newRow();
  const late = deferred<object>();
  server.items.mockReturnValueOnce(late.promise);
  const opening = row.open('a');
  await row.load('general');
  late.resolve(twoPages);
  expect(await opening).toBeUndefined();
  expect(row.store.getState()).toMatchObject({ loadingId: undefined });
});

it.each([
  [false, 0],
  [true, 2],
])(
  'marks a finished story once and moves it back when the player closes (right to left: %s)',
  async (isRTL, storyIndex) => {
    const { row, server, shown } = await newRow({ isRTL });
    await row.open('a');
    await row.passPage({ storyIndex, storyItemIndex: 0 });
    expect(server.mark).not.toHaveBeenCalled();
    await Promise.all([1, 1].map((storyItemIndex) => row.passPage({ storyIndex, storyItemIndex })));
    expect(server.mark).toHaveBeenCalledExactlyOnceWith('a');
    expect(shown()).toEqual(['a', 'b', 'c']);
    row.close();
    expect(shown()).toEqual(['b', 'c', 'a seen']);
  },
);

it('moves no card when a mark is confirmed after the player closed, but when it closes again', async () => {
  const { row, server, shown } = await newRow();
  const late = deferred<boolean>();
  server.mark.mockResolvedValueOnce(false).mockReturnValueOnce(late.promise);
  await row.open('a');
  await row.passPage({ storyIndex: 0, storyItemIndex: 1 });
  const marking = row.passPage({ storyIndex: 1, storyItemIndex: 1 });
  row.close();
  late.resolve(true);
  await marking;
  expect(shown()).toEqual(['a', 'b', 'c']);
  await row.open('c');
  row.close();
  expect(shown()).toEqual(['a', 'c', 'b seen']);
});
