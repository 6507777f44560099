import { expect, it } from 'vitest';

import { isFromSource, isSafeLink, isSameOrigin, mayDocumentLoad } from './bridge';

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
  ['tel:+4930123456', true],
  ['javascript:alert(1)//https://', false],
  ['orlenta://settings', false],
  ['intent://scan', false],
  ['file:///etc/hosts', false],
])('%s may be opened from web content: %s', (address, expected) => {
  expect(isSafeLink(address)).toBe(expected);
});

it.each([
  ['about:blank', true, false, true],
  ['https://forms.example', false, true, true],
  ['https://forms.example', false, false, false],
  ['https://forms.example', true, true, false],
  ['orlenta://settings', false, true, false],
  ['file:///etc/hosts', false, true, false],
])('a document may load %s (top frame: %s, trusted: %s): %s', (url, isTopFrame, isTrusted, expected) => {
  expect(mayDocumentLoad({ url, isTopFrame }, isTrusted)).toBe(expected);
});

it.each([
  ['about:blank', undefined, true],
  ['null', undefined, true],
  ['https://forms.example', undefined, false],
  ['about:blank', 'https://quiz.example/', false],
])('a message from %s to a view of %s is accepted: %s', (sender, uri, expected) => {
  expect(isFromSource(sender, uri)).toBe(expected);
});
