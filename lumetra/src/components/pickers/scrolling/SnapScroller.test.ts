import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { SnapScroller } from './SnapScroller';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const wait = () => vi.advanceTimersByTime(1000);

function drag(scroller: SnapScroller, ...offsets: number[]) {
  scroller.hold();
  scroller.beginUserScroll();
  for (const offset of offsets) {
    scroller.onScroll(offset);
    wait();
  }
  scroller.release();
}

// Ten entries, ten units apart; the scroller starts on entry 2.
it.each<[string, (scroller: SnapScroller) => unknown, number[], number]>([
  ['a drag with pauses and no speed', (s) => drag(s, 34, 47), [5], 50],
  ['a fling', (s) => [drag(s, 30), s.onScroll(55), s.onScroll(71)], [7], 70],
  ['a drag past the end', (s) => drag(s, 140), [9], 90],
  ['the snap that follows a drag', (s) => [drag(s, 47), wait(), s.onScroll(50)], [5], 50],
  ['a fling that is stopped', (s) => [drag(s, 30), s.onScroll(56), s.settle(), s.settle()], [6], 60],
  ['a jump', (s) => [s.jumpTo(8), s.onScroll(80)], [], 80],
  ['steps whose animation stalls', (s) => [s.step(1), s.step(1), s.onScroll(22)], [3, 4], 40],
  ['steps beyond the end', (s) => [s.step(Infinity), s.step(1)], [9], 90],
  ['an echo of the value during a fling', (s) => [drag(s, 60), s.follow(2)], [6], 60],
  ['a new value during a fling', (s) => [drag(s, 60), s.follow(1)], [], 10],
])('after %s it reports and rests as expected', (_, act, expectedReports, expectedOffset) => {
  const reports: number[] = [];
  let offset = 20;
  const scroller = new SnapScroller(2);
  scroller.setHost({
    count: 10,
    stride: 10,
    scrollTo: (to) => (offset = to),
    onPass: () => {},
    onRest: (index) => reports.push(index),
  });
  act(scroller);
  wait();
  expect({ reports, offset }).toEqual({ reports: expectedReports, offset: expectedOffset });
});

it('returns to the entry of a jump when the last step of an earlier animation follows', () => {
  const scroller = new SnapScroller(2);
  const scrollTo = vi.fn((offset: number) => scroller.onScroll(offset));
  scroller.setHost({ count: 10, stride: 10, scrollTo, onPass: () => {}, onRest: () => {} });
  scroller.jumpTo(0);
  scroller.onScroll(6);
  wait();
  expect(scrollTo.mock.calls).toEqual([
    [0, false],
    [0, false],
  ]);
});
