import { expect, it } from 'vitest';

import { isSafeLink, isSameOrigin } from './bridge';

it.each([
  ['https://quiz.example/other/page?x=1', true],
  ['HTTPS://Quiz.Example:443', true],
  ['http://quiz.example/', false],
  ['https://quiz.example:8443/', false],
  ['https://quiz.example.evil.example/', false],
  ['https://quiz.example@evil.example/', false],
  ['https://evil.example/https://quiz.example/', false],
  ['about:blank', false],
  ['null', false],
])('%s has the origin of the opened page: %s', (address, expected) => {
  expect(isSameOrigin(address, 'https://quiz.example/quiz/en/sleep/overview')).toBe(expected);
});

it.each([
  ['https://example.org', true],
  ['mailto:help@example.org', true],
  ['javascript:alert(1)//https://', false],
  ['orlenta://settings', false],
  ['intent://scan', false],
  ['file:///etc/hosts', false],
])('%s may be opened from web content: %s', (address, expected) => {
  expect(isSafeLink(address)).toBe(expected);
});
