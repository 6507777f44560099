import {
  GetStoriesDataForDisplayQuery,
  LanguageUpdatePubSubData,
  LumetraPubSub,
  type StoryListItem,
} from '@orlenta/lumetra';
import { container } from 'tsyringe';
import { beforeEach, describe, expect, it, vi } from 'vitest';

import { GetArticleDetailQueryExecutor } from './detailQueryExecutors';
import { GetDiscoverListQueryExecutor } from './GetDiscoverListQueryExecutor';
import { GetStoriesDataForDisplayQueryExecutor } from './GetStoriesDataForDisplayQueryExecutor';
import { InsightsService } from './InsightsService';
import { GetArticleDetailQuery, GetDiscoverListQuery } from './queries';

const storage = new Map<string, unknown>();
const get = vi.fn();
let language: string;

const feedTitled = (title: string) => ({
  isSuccessful: true,
  data: [
    { id: 'stories', entities: [{ entityType: 'story' }] },
    { id: 'more stories', entities: [{ entityType: 'story' }] },
    {
      id: 'articles',
      title,
      entities: [{ entityType: 'article', entity: { id: '7', headerImageLink: 'a.svg' } }],
    },
  ],
});
const askFeed = (useCache?: boolean) =>
  new GetDiscoverListQueryExecutor().executeAsync(new GetDiscoverListQuery(useCache));

function changeLanguage(languageTag: string) {
  language = languageTag;
  LumetraPubSub.publishSync(new LanguageUpdatePubSubData({ languageTag }));
}

beforeEach(async () => {
  container.reset();
  LumetraPubSub.clearAllSubscriptions();
  storage.clear();
  container.registerInstance('IAppApiService', { get });
  container.registerInstance('ICrashlyticsService', { log() {}, recordError() {} });
  container.registerInstance('ILocalizationService', { getLanguage: () => language });
  container.registerInstance('IRemoteConfigJsonGetter', {
    get: () => ({ availableLanguages: ['en', 'tr'] }),
  });
  container.registerInstance('IDeviceStorage', {
    getItem: (key: string) => storage.get(key),
    setItem: (key: string, value: unknown) => storage.set(key, value),
    removeItem: (key: string) => storage.delete(key),
  });
  container.registerSingleton('IInsightsService', InsightsService);
  get.mockImplementation(async () => feedTitled(language));
  // The feed is cached for the whole run; asking in another language empties that cache.
  language = 'ja';
  await askFeed();
  language = 'en';
  get.mockClear();
});

describe('the feed', () => {
  it('sends one request per run and language for all callers', async () => {
    const [first, second] = await Promise.all([askFeed(), askFeed()]);
    expect(second).toBe(first);
    expect(await askFeed()).toBe(first);
    expect(get).toHaveBeenCalledTimes(1);
    expect(first.data?.[2]?.entities?.[0]?.entity).toEqual({
      id: '7',
      image: 'a.svg',
      sharedElementId: 'ExploreCreateRoutine-7',
    });
  });

  it.each([
    ['tr', ['INSIGHTS', 'more stories', 'articles']],
    ['de', ['more stories', 'articles']],
  ])('has in %s the categories %j', async (tag, ids) => {
    language = tag;
    expect((await askFeed()).data?.map(({ id }) => id)).toEqual(ids);
  });

  it('caches neither a failure nor an uncached response', async () => {
    get.mockResolvedValueOnce({ isSuccessful: false, error: { errorMessage: 'Down' } });
    expect(await askFeed()).toEqual({ isSuccessful: false, errorMessage: 'Down' });
    await askFeed(false);
    await askFeed();
    expect(get).toHaveBeenCalledTimes(3);
  });

  it('asks again after a failure, also while another request hangs', async () => {
    get.mockResolvedValueOnce({ isSuccessful: false }).mockReturnValueOnce(new Promise(() => {}));
    await askFeed();
    void askFeed();
    expect((await askFeed()).isSuccessful).toBe(true);
  });

  it('does not serve a late response in the previous language', async () => {
    let answerInEnglish!: (response: unknown) => void;
    get.mockReturnValueOnce(new Promise((resolve) => (answerInEnglish = resolve)));
    const english = askFeed();
    changeLanguage('tr');
    answerInEnglish(feedTitled('en'));
    await english;
    expect((await askFeed()).data?.at(-1)?.title).toBe('tr');
    expect(get).toHaveBeenCalledTimes(2);
  });
});

it('sends an id from a link as one path segment', async () => {
  await new GetArticleDetailQueryExecutor().executeAsync(new GetArticleDetailQuery('../user?x'));
  expect(get).toHaveBeenCalledWith('/api/v1/article/..%2Fuser%3Fx');
});

describe('the displayed stories', () => {
  /** "b:30" was seen 30 minutes ago; a story stays seen for an hour. */
  const show = async (stories: string, tag = 'general') => {
    const data = stories.split(' ').map((story): StoryListItem => {
      const [id = '', minutes] = story.split(':');
      const seenDate = minutes && new Date(Date.now() - Number(minutes) * 60_000).toISOString();
      return { id, title: id, thumbnail: '', isSeen: !!minutes, seenDate, cooldown: 3600 };
    });
    const query = new GetStoriesDataForDisplayQuery({ data, tag });
    return (await new GetStoriesDataForDisplayQueryExecutor().executeAsync(query)).data
      .map(({ id }) => id)
      .join('');
  };

  it.each([
    ['a:10 b c:40 d e:20 f:30 g', undefined, 'bdgcf'],
    ['a:10 b:90', undefined, 'ba'],
    ['a b:5 c d', { ids: ['b', 'gone', 'c', 'a'], tag: 'general' }, 'cadb'],
    ['a:9 b:8 c:7 d:6 e:5 f', { ids: ['a', 'b', 'c', 'd', 'e'], tag: 'general' }, 'fabcd'],
    ['a b', { ids: ['b'], tag: 'other' }, 'ab'],
    ['a b', { ids: ['gone'], tag: 'general' }, 'ab'],
  ])('of %s with %j stored are %s', async (stories, stored, expected) => {
    storage.set('Insights', stored);
    expect(await show(stories)).toBe(expected);
  });

  it('are five unseen ones at random, which stay until they are seen or the language changes', async () => {
    new InsightsService().init();
    const chosen = await show('a b c d e f g h:1');
    expect(new Set(chosen.replace('h', '')).size).toBe(5);
    expect(await show('a b c d e f g h:1 i')).toBe(chosen);
    const watched = chosen[2]!;
    const next = await show('a b c d e f g h:1 i'.replace(watched, `${watched}:1`));
    expect(next.slice(0, 4)).toBe(chosen.replace(watched, ''));
    expect(chosen).not.toContain(next[4]);
    changeLanguage('tr');
    expect(await show('i a')).toBe('ia');
  });
});
