import { expect, it } from 'vitest';

import { findLicenceProblem, licencePage } from './licencePage.mjs';

it('prints a text once, below all works that are under it, each with its copyright', () => {
  const page = licencePage(['zustand', 'idb-keyval']);
  const [section = ''] = /<section>(?:(?!<section>)[^])*<b>zustand<\/b>[^]*?<\/section>/.exec(page) ?? [];
  expect(section).toMatch(/<b>react<\/b>\nCopyright \(c\) Meta[^]*<b>zustand<\/b>\nCopyright \(c\) \d+ Paul/);
  expect(section.match(/Permission is hereby granted/g)).toHaveLength(1);
  for (const work of [
    'Jake Archibald',
    'SIL OPEN FONT LICENSE',
    'Paweł Kuna',
    'Square, Inc.',
    'copy of data files',
  ])
    expect(page).toContain(work);
});

it('names a package that is missing, and the command that helps', () => {
  expect(findLicenceProblem()).toBeUndefined();
  expect(findLicenceProblem(['react', 'removed-package'])).toMatch(/removed-package.*\n.*--update$/);
});
