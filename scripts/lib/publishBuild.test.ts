import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { beforeEach, expect, it, onTestFinished } from 'vitest';

import { publishBuild, publishedFingerprint } from './publishBuild.mjs';

let built: string;
let served: string;

beforeEach(() => {
  const folder = mkdtempSync(join(tmpdir(), 'orlenta-builds-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  [built, served] = [join(folder, 'web.building'), join(folder, 'web')];
});

function build(version: string) {
  mkdirSync(join(built, 'js'), { recursive: true });
  writeFileSync(join(built, 'index.html'), version);
  for (const name of ['shared', version]) writeFileSync(join(built, 'js', name), version);
  publishBuild(built, served, `sources of ${version}`);
}
const chunks = () => readdirSync(join(served, 'js')).sort();

it('replaces the served app, and keeps the chunks of the last five builds for open tabs', () => {
  const chunksAfter = ['1', '2', '3', '4', '5', '6', '7', '1', '8'].map((version) => {
    build(version);
    expect(readFileSync(join(served, 'index.html'), 'utf8')).toBe(version);
    expect(publishedFingerprint(served)).toBe(`sources of ${version}`);
    return chunks().join(' ');
  });
  expect(chunksAfter.slice(4)).toEqual([
    '1 2 3 4 5 shared',
    '1 2 3 4 5 6 shared',
    '2 3 4 5 6 7 shared',
    '1 3 4 5 6 7 shared',
    '1 4 5 6 7 8 shared',
  ]);
});
