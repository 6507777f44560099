import {
  type GetStoriesDataForDisplayQuery,
  type IAsyncQueryExecutor,
  shuffleArray,
  type StoryListItem,
  unseenFirst,
} from '@orlenta/lumetra';

import { resolveService } from '../serviceLocator';

const MAX_STORIES = 5;

function withCooldown(story: StoryListItem): StoryListItem {
  const seenUntil = Date.parse(story.seenDate ?? '') + (story.cooldown ?? 0) * 1000;
  return { ...story, isSeen: story.isSeen && Date.now() < seenUntil };
}

/** Unseen stories keep their places. The free ones go to other unseen stories, at random if there are too many. */
function choose(stories: StoryListItem[], previousIds: string[]): StoryListItem[] {
  const unseen = stories.filter(({ isSeen }) => !isSeen);
  const kept = previousIds.flatMap((previousId) => unseen.filter(({ id }) => id === previousId));
  const isOther = (story: StoryListItem) => !kept.includes(story);
  const others =
    unseen.length > MAX_STORIES ? shuffleArray(unseen.filter(isOther)) : unseenFirst(stories.filter(isOther));
  return [...kept, ...others].slice(0, MAX_STORIES);
}

/** Chooses the stories of the row. A story stays in it until it has been seen. */
export class GetStoriesDataForDisplayQueryExecutor implements IAsyncQueryExecutor<GetStoriesDataForDisplayQuery> {
  readonly identifier = 'GetStoriesDataForDisplay';
  private readonly storage = resolveService('IDeviceStorage');

  async executeAsync({ data, tag }: GetStoriesDataForDisplayQuery): Promise<{ data: StoryListItem[] }> {
    const stories = data.map(withCooldown);
    const stored = this.storage.getItem('Insights');
    const storedIds = stored?.tag === tag && Array.isArray(stored.ids) ? stored.ids : [];
    const chosen = choose(stories, storedIds);
    this.storage.setItem('Insights', { ids: chosen.map(({ id }) => id), tag });
    return { data: chosen };
  }
}
