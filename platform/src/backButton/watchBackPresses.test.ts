import { beforeEach, expect, it, vi } from 'vitest';

import { watchBackPresses } from './watchBackPresses';

type PopStateListener = (event: PopStateEvent) => void;

/**
 * A fake history of one tab. As in a browser, navigation is asynchronous, and going beyond either end fires no event.
 */
class TabHistory {
  readonly listeners: PopStateListener[] = [];
  hasLeft = false;

  constructor(
    private readonly entries: { state: unknown; href: string }[] = [
      { state: 'another site', href: '' },
      { state: null, href: '/' },
    ],
    private index = 1,
  ) {}

  get state() {
    return this.entries[this.index]!.state;
  }
  get href() {
    return this.entries[this.index]!.href;
  }
  readonly pushState = (state: unknown, _title = '', href = this.href) => {
    this.entries.splice(++this.index, Infinity, { state, href });
  };
  readonly replaceState = (state: unknown, _title = '', href = this.href) => {
    this.entries[this.index] = { state, href };
  };
  readonly go = (steps: number) =>
    void setTimeout(() => {
      if (!(this.index + steps in this.entries)) return;
      this.index += steps;
      this.hasLeft = this.index === 0;
      let isStopped = false;
      const event = { stopImmediatePropagation: () => (isStopped = true) } as unknown as PopStateEvent;
      for (const listener of this.hasLeft ? [] : this.listeners) if (!isStopped) listener(event);
    });
  /** The browser's own button does not go through the page's functions. */
  readonly press = this.go;
  /** A new page in the same tab. */
  readonly reload = () => new TabHistory(this.entries, this.index);
}

let history: TabHistory;
let handlers: (() => boolean)[];
let isBlocked: boolean;
let watch: ReturnType<typeof watchBackPresses>;
/** The screens that the navigator is notified of after back and forward presses. */
let heard: unknown[];

const settle = () => vi.advanceTimersByTimeAsync(50);
const screen = () => (history.state as { id: string }).id;

function load(tab: TabHistory) {
  history = tab;
  const browser = {
    history,
    location: tab,
    addEventListener: (_type: string, listener: PopStateListener) => tab.listeners.push(listener),
  };
  watch = watchBackPresses(browser as unknown as Window, {
    isListening: () => handlers.length > 0,
    onBackPress: () => handlers.toReversed().some((handle) => handle()),
    isBlocked: () => isBlocked,
    onForwardPress: () => heard.push('forward'),
  });
  history.listeners.push(() => heard.push(screen()));
}

beforeEach(() => {
  vi.useFakeTimers();
  handlers = [];
  isBlocked = false;
  heard = [];
  load(new TabHistory());
  history.replaceState({ id: 'today' });
});

it('closes the open sheet and stays on the screen, as often as it takes', async () => {
  history.pushState({ id: 'profile' });
  handlers = [() => Boolean(handlers.pop()), () => Boolean(handlers.pop())];

  history.press(-1);
  await settle();
  expect([handlers.length, screen()]).toEqual([1, 'profile']);
  history.press(-1);
  await settle();
  expect([handlers.length, screen(), heard]).toEqual([0, 'profile', []]);

  history.press(-1);
  await settle();
  expect(heard).toEqual(['today']);
});

it('asks on the first screen too, and leaves the page once no handler handles the press', async () => {
  handlers = [() => Boolean(handlers.pop())];
  watch.layFloor();

  history.press(-1);
  await settle();
  expect([handlers.length, screen(), history.hasLeft]).toEqual([0, 'today', false]);

  history.press(-1);
  await settle();
  expect([history.hasLeft, heard]).toEqual([true, []]);
});

it('leaves a press that every handler passes on to the navigator', async () => {
  history.pushState({ id: 'profile' });
  handlers = [() => false];
  history.press(-1);
  await settle();
  expect(heard).toEqual(['today']);
});

it('does not treat the history steps of the navigator as presses', async () => {
  history.pushState({ id: 'profile' });
  handlers = [() => expect.unreachable()];
  history.go(-1);
  await settle();
  expect(heard).toEqual(['today']);
});

it('lets a handler open another screen', async () => {
  history.pushState({ id: 'onboarding' });
  handlers = [
    () => {
      history.pushState({ id: 'rating' });
      return true;
    },
  ];
  history.press(-1);
  await settle();
  handlers = [];
  expect(screen()).toBe('rating');

  history.press(-1);
  await settle();
  expect(heard).toEqual(['onboarding']);
});

it('announces a forward press before the next screen opens, and ignores it while a layer covers the app', async () => {
  history.pushState({ id: 'profile' });
  history.go(-1);
  await settle();
  heard = [];
  handlers = [() => isBlocked];

  isBlocked = true;
  history.press(1);
  await settle();
  expect([screen(), heard]).toEqual(['today', []]);

  // The layer closes while the press is being undone.
  const onBackPress = vi.fn(() => true);
  handlers = [onBackPress];
  history.press(1);
  await vi.advanceTimersToNextTimerAsync();
  isBlocked = false;
  await settle();
  expect([screen(), heard, onBackPress.mock.calls]).toEqual(['today', [], []]);

  history.press(1);
  await settle();
  expect(heard).toEqual(['forward', 'profile']);
});

it('skips the steps of a flow of which a reload has left only the first', async () => {
  for (const id of ['mood', 'feelings', 'note']) history.pushState({ id }, '', '/reflection');
  load(history.reload());
  const onBackPress = vi.fn(() => false);
  handlers = [onBackPress];
  history.press(-1);
  await settle();
  expect([heard, onBackPress.mock.calls.length]).toEqual([['today'], 1]);
});

it('does not open a flow again that was closed after a reload', async () => {
  for (const id of ['mood', 'feelings']) history.pushState({ id }, '', '/reflection');
  load(history.reload());
  history.replaceState({ id: 'today' }, '', '/');
  history.press(-1);
  await settle();
  expect([history.hasLeft, heard]).toEqual([true, []]);
});
