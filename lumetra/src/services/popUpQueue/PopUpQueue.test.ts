import { beforeEach, expect, it } from 'vitest';

import { bindFakes } from '../testing/fakes';
import { PopUpQueue, type PopUpQueueItem } from './PopUpQueue';

let asked: string[];
let listeners: Map<string, () => void>;
let fakes: ReturnType<typeof bindFakes>;
let queue: PopUpQueue;

function popUp(name: string, priority?: number, show = async () => true): PopUpQueueItem {
  return {
    priority,
    show: () => {
      asked.push(name);
      return show();
    },
    setFlowCompleteListener: (listener) => void listeners.set(name, listener),
    removeFlowCompleteListener: () => void listeners.delete(name),
  };
}

const tick = () => new Promise((resolve) => setTimeout(resolve));

async function close(name: string) {
  listeners.get(name)?.();
  await tick();
}

beforeEach(() => {
  asked = [];
  listeners = new Map();
  fakes = bindFakes('');
  queue = new PopUpQueue();
});

it('shows one at a time: the highest priority first, equal ones as they came', async () => {
  queue.pushItem(popUp('open', 0));
  queue.pushItems([popUp('idle'), popUp('badge', 2), popUp('rating', 2), popUp('zero', 0), popUp('tour', 3)]);
  await tick();
  expect(asked).toEqual(['open']);
  for (const name of ['open', 'tour', 'badge', 'rating', 'zero', 'idle']) {
    expect(asked.at(-1)).toBe(name);
    await close(name);
  }
  expect(listeners.size).toBe(0);
});

it('goes on after one that declines or fails, and starts again after it was empty', async () => {
  const failing = async () => {
    throw new Error('no picture');
  };
  queue.pushItems([popUp('declines', 3, async () => false), popUp('fails', 2, failing), popUp('last', 1)]);
  await tick();
  expect([asked, [...listeners.keys()]]).toEqual([['declines', 'fails', 'last'], ['last']]);
  expect(fakes.reports.errors.map(({ message }) => message)).toEqual(['no picture']);
  await close('last');
  queue.pushItem(popUp('later'));
  expect(asked.at(-1)).toBe('later');
});

it('shows no second item beside one that was pushed after clearQueue', async () => {
  let decline = (_: boolean) => {};
  queue.pushItem(popUp('slow', 1, () => new Promise((resolve) => (decline = resolve))));
  queue.clearQueue();
  queue.pushItems([popUp('new', 2), popUp('next', 1)]);
  decline(false);
  await tick();
  expect(asked).toEqual(['slow', 'new']);
});

it('records the end of a flow that the queue has forgotten', async () => {
  queue.pushItem(popUp('shown'));
  await tick();
  queue.clearQueue();
  await close('shown');
  expect(fakes.reports.errors).toEqual([
    { message: 'currentItem is empty!', tag: 'PopUpQueue.flowCompleteListener' },
  ]);
});
