import { expect, it, vi } from 'vitest';

import { tagPages, toggleTagSelection } from './tagPages';

vi.mock('@orlenta/lumetra', () => ({ scaleWidth: (length: number) => length }));

it('fills two rows a page, where a short tag passes a longer one', () => {
  const influences =
    'Relationships Family Partner Friends Work School Pet Health Hobbies Sleep Food Exercise Finance News Self-talk Other';
  expect(tagPages(influences.split(' '), String).map((page) => page.join(' '))).toEqual([
    'Relationships Family Partner Friends',
    'Work School Pet Health Hobbies',
    'Sleep Food News Exercise Finance',
    'Self-talk Other',
  ]);
});

it.each([
  ['3 0', '3 0'],
  ['3 0 12 5', '3 0 12'],
  ['3 0 12 0 5', '3 12 5'],
])('pressing %s selects %s', (presses, selected) => {
  expect(presses.split(' ').reduce<readonly string[]>(toggleTagSelection, []).join(' ')).toBe(selected);
});
