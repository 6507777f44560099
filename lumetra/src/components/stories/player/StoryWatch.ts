import {
  type StoryClosedActions,
  type StoryClosedParams,
  StoryOpenActions,
  type StoryViewData,
} from '../types';

/** How one story is watched, from the moment it starts to play until the user leaves it. */
export class StoryWatch {
  /** The user moved on from the last page or back from the first. */
  isOver = false;
  private readonly openedAt = Date.now();
  private readonly seenPages: Set<number>;
  private pausedMs = 0;
  private pausedAt: number | undefined;

  constructor(
    readonly story: StoryViewData,
    readonly position: number,
    firstPage = 0,
  ) {
    this.seenPages = new Set([firstPage]);
  }

  pause(): void {
    this.pausedAt ??= Date.now();
  }

  resume(): void {
    this.pausedMs += Date.now() - (this.pausedAt ?? Date.now());
    this.pausedAt = undefined;
  }

  moveOnFrom(page: number): void {
    this.seenPages.add(page);
    this.isOver = page === this.story.stories.length - 1;
  }

  moveBackFrom(page: number): void {
    if (page > 0) return;
    this.seenPages.clear();
    this.seenPages.add(0);
    this.isOver = true;
  }

  /** The parameters of the analytics event, and the model of the command to the content API. */
  report(storyClosedAction: StoryClosedActions, openedPosition: number) {
    this.resume();
    const { id, stories: pages } = this.story;
    const watchDuration = Date.now() - this.openedAt;
    const seenCount = this.seenPages.size;
    const event: StoryClosedParams = {
      storyId: id,
      storyOpenAction: this.position === openedPosition ? StoryOpenActions.click : StoryOpenActions.automatic,
      storyPosition: this.position,
      duration: Math.floor(watchDuration / 1000),
      storyViewItemCount: seenCount,
      storyViewPercentage: Math.floor((seenCount * 100) / pages.length),
      storyClosedAction,
      thumbstop: Math.round(this.pausedMs / 1000),
    };
    const isAllStoryItemsSeen = seenCount === pages.length;
    return { event, model: { id, watchDuration, thumbStopDuration: this.pausedMs, isAllStoryItemsSeen } };
  }
}
