import {
  type GetStoriesDataForDisplayQuery,
  type IAsyncQueryExecutor,
  shuffleArray,
  type StoryListItem,
  unseenFirst,
} from '@orlenta/lumetra';

import { resolveService } from '../serviceLocator';
import { INSIGHTS_STORAGE_KEY } from './InsightsService';

const MAX_STORIES = 5;

function withCooldown(story: StoryListItem): StoryListItem {
  const seenUntil = Date.parse(story.seenDate ?? '') + (story.cooldown ?? 0) * 1000;
  return { ...story, isSeen: story.isSeen && Date.now() < seenUntil };
}

function choose(stories: StoryListItem[]): StoryListItem[] {
  const unseen = stories.filter(({ isSeen }) => !isSeen);
  return (unseen.length > MAX_STORIES ? shuffleArray(unseen) : unseenFirst(stories)).slice(0, MAX_STORIES);
}

/** Chooses the stories of the row once, and from then on only sorts that choice by what has been seen. */
export class GetStoriesDataForDisplayQueryExecutor implements IAsyncQueryExecutor<GetStoriesDataForDisplayQuery> {
  readonly identifier = 'GetStoriesDataForDisplay';
  private readonly storage = resolveService('IDeviceStorage');

  async executeAsync({ data, tag }: GetStoriesDataForDisplayQuery): Promise<{ data: StoryListItem[] }> {
    const stories = data.map(withCooldown);
    const stored = this.storage.getItem<{ ids: string[]; tag: string }>(INSIGHTS_STORAGE_KEY);
    const storedIds = stored?.tag === tag && Array.isArray(stored.ids) ? stored.ids : [];
    const kept = storedIds.flatMap((storedId) => stories.filter(({ id }) => id === storedId));
    const chosen = kept.length > 0 ? unseenFirst(kept) : choose(stories);
    this.storage.setItem(INSIGHTS_STORAGE_KEY, { ids: chosen.map(({ id }) => id), tag });
    return { data: chosen };
  }
}
