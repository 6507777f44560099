import { expect, it, vi } from 'vitest';

import { ToastQueue } from './ToastQueue';

const toast = (message: string) => ({ type: 'success', message }) as const;

it('shows one message after the other, also those that came before the toaster', () => {
  const queue = new ToastQueue();
  const shown: string[] = [];
  queue.add(toast('early'));
  queue.attach({ show: ({ message }) => shown.push(message), hide() {} });
  queue.add(toast('second'));
  queue.add(toast('second'));
  expect(shown).toEqual(['early']);

  queue.showNext();
  queue.showNext();
  expect(shown).toEqual(['early', 'second', 'second']);

  queue.showNext();
  queue.add(toast('later'));
  expect(shown.at(-1)).toBe('later');
});

it("replaces a form's message by its new one at once, and no other message", () => {
  const queue = new ToastQueue();
  const shown: string[] = [];
  queue.attach({ show: ({ message }) => shown.push(message), hide() {} });
  queue.add({ ...toast('do not match'), form: 'password' });
  queue.add({ ...toast('saved'), form: 'profile' });
  queue.add({ ...toast('changed'), form: 'password' });
  queue.add({ ...toast('saved again'), form: 'profile' });
  expect(shown).toEqual(['do not match', 'changed']);
  queue.showNext();
  queue.showNext();
  expect(shown).toEqual(['do not match', 'changed', 'saved again']);
});

it('hides an error when the user goes on, and no other message', () => {
  const queue = new ToastQueue();
  const hide = vi.fn();
  queue.attach({ show() {}, hide });
  queue.add(toast('saved'));
  queue.hideError();
  expect(hide).not.toHaveBeenCalled();
  queue.add({ type: 'error', message: 'wrong password' });
  queue.showNext();
  queue.hideError();
  expect(hide).toHaveBeenCalledOnce();
});

it('goes on with a new toaster when the old one unmounted during a message', () => {
  const queue = new ToastQueue();
  const shown: string[] = [];
  queue.attach({ show() {}, hide() {} });
  queue.add(toast('cut short'));
  queue.attach(null);
  queue.add(toast('next'));
  queue.attach({ show: ({ message }) => shown.push(message), hide() {} });
  expect(shown).toEqual(['next']);
});
