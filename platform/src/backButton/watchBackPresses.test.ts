import { beforeEach, expect, it, vi } from 'vitest';

import { watchBackPresses } from './watchBackPresses';

type PopStateListener = (event: PopStateEvent) => void;

/**
 * A fake history of one tab. As in a browser, navigation is asynchronous, and going beyond either end fires no event.
 */
class TabHistory {
  private readonly entries: unknown[] = ['another site', null];
  private index = 1;
  readonly listeners: PopStateListener[] = [];
  hasLeft = false;

  get state() {
    return this.entries[this.index];
  }
  readonly pushState = (state: unknown) => {
    this.entries.splice(++this.index, Infinity, state);
  };
  readonly replaceState = (state: unknown) => {
    this.entries[this.index] = state;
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
}

let history: TabHistory;
let handlers: (() => boolean)[];
let isBlocked: boolean;
let watch: ReturnType<typeof watchBackPresses>;
/** The screens that the navigator is notified of after back and forward presses. */
let heard: unknown[];

const settle = () => vi.advanceTimersByTimeAsync(50);
const screen = () => (history.state as { id: string }).id;

beforeEach(() => {
  vi.useFakeTimers();
  history = new TabHistory();
  handlers = [];
  isBlocked = false;
  heard = [];
  const browser = {
    history,
    addEventListener: (_type: string, listener: PopStateListener) => history.listeners.push(listener),
  };
  watch = watchBackPresses(browser as unknown as Window, {
    isListening: () => handlers.length > 0,
    onBackPress: () => handlers.toReversed().some((handle) => handle()),
    isBlocked: () => isBlocked,
    onForwardPress: () => heard.push('forward'),
  });
  history.listeners.push(() => heard.push(screen()));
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
