import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { StoryClosedActions, type StoryViewData } from '../types';
import { StoryWatch } from './StoryWatch';

const story: StoryViewData = {
  id: 'story',
  isRead: false,
  title: '',
  thumbnailUrl: '',
  stories: ['a', 'b', 'c'].map((id) => ({ id, imageUrl: '', isRead: false, duration: 15 })),
};

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('counts overlapping pauses once, and rounds the seconds of the event', () => {
  const watch = new StoryWatch(story, 2);
  watch.resume();
  vi.advanceTimersByTime(9_400);
  watch.pause();
  vi.advanceTimersByTime(1_000);
  watch.pause();
  vi.advanceTimersByTime(1_500);
  watch.resume();
  vi.advanceTimersByTime(1_000);
  watch.resume();

  expect(watch.report(StoryClosedActions.closed, 0)).toMatchObject({
    event: { duration: 12, thumbstop: 3, storyOpenAction: 'automatic', storyPosition: 2 },
    model: { watchDuration: 12_900, thumbStopDuration: 2_500 },
  });
});

it.each([
  ['+0 +1', 66, false],
  ['+0 +1 -2 +1 +2', 100, true],
  ['+0 +1 -2 -1 -0', 33, true],
])('after the moves %s, %d %% is seen', (moves, storyViewPercentage, isOver) => {
  const watch = new StoryWatch(story, 0);
  for (const [direction, page] of moves.split(' '))
    watch[direction === '+' ? 'moveOnFrom' : 'moveBackFrom'](Number(page));

  expect(watch.isOver).toBe(isOver);
  expect(watch.report(StoryClosedActions.closed, 0)).toMatchObject({
    event: { storyViewPercentage, storyOpenAction: 'click' },
    model: { isAllStoryItemsSeen: storyViewPercentage === 100 },
  });
});
