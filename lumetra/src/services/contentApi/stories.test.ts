import { container } from 'tsyringe';
import { afterEach, beforeEach, expect, it } from 'vitest';

import { LumetraIdentityAPIService } from '../identity/LumetraIdentityAPIService';
import { startLocalServer, type Reply } from '../testing/localServer';
import { bindFakes } from '../testing/fakes';
import { InsightApiService } from './InsightApiService';
import { LogStoryAnalyticsCommand, LogStoryAnalyticsCommandHandler } from './storyCommands';
import { GetStoryItemsQuery, GetStoryListQuery } from './storyQueries';
import { GetStoryItemsQueryExecutor, GetStoryListQueryExecutor } from './storyQueryExecutors';

let server: Awaited<ReturnType<typeof startLocalServer>>;
let fakes: ReturnType<typeof bindFakes>;
let reply: Reply;

beforeEach(async () => {
  reply = { status: 200, body: [{ id: '1' }] };
  server = await startLocalServer(() => reply);
  fakes = bindFakes(server.url);
  container.registerInstance('IdentityApiService', new LumetraIdentityAPIService());
  container.registerSingleton('IInsightApiService', InsightApiService);
});

afterEach(() => server.stop());

it.each([
  ['general', '/api/v1/story/list?tag=general'],
  ['a&b=c/d', '/api/v1/story/list?tag=a%26b%3Dc%2Fd'],
])('asks for the stories of the tag %s', async (tag, path) => {
  expect(await new GetStoryListQueryExecutor().executeAsync(new GetStoryListQuery(tag))).toEqual({
    data: reply.body,
  });
  expect(server.requests[0]).toMatchObject({
    path,
    headers: { 'x-application': 'test-app', 'accept-language': 'en' },
  });
});

it.each([
  ['42', '{42}'],
  ['4/2?', '{4%2F2%3F}'],
])('asks for the pictures of the story %s between braces', async (id, segment) => {
  await new GetStoryItemsQueryExecutor().executeAsync(new GetStoryItemsQuery(id));
  const path = server.requests[0]?.path.replace('%7B', '{').replace('%7D', '}');
  expect(path).toBe(`/api/v1/story/items/${segment}`);
});

it('returns the error of the server and records one failure', async () => {
  reply = { status: 500, body: { errorMessage: 'Closed' } };
  const executor = new GetStoryListQueryExecutor();
  expect(await executor.executeAsync(new GetStoryListQuery('general'))).toEqual({ errorMessage: 'Closed' });
  expect(fakes.reports.errors).toEqual([
    {
      message: 'Query(GetStoryList) with tag(general) request FAILED!',
      tag: 'GetStoryListQueryExecutor.executeAsync',
    },
  ]);
});

it('records no failure once the session has ended', async () => {
  reply = { status: 401, body: {} };
  await new GetStoryListQueryExecutor().executeAsync(new GetStoryListQuery('general'));
  expect(fakes.reports.errors).toEqual([]);
});

it('turns every response into a failure while the developer switch is on', async () => {
  const model = { id: '1', watchDuration: 900, thumbStopDuration: 100, isAllStoryItemsSeen: true };
  const log = async () => {
    const command = new LogStoryAnalyticsCommand(model);
    await new LogStoryAnalyticsCommandHandler().handleAsync(command);
    return [command.result, command.errorMessage];
  };
  fakes.storage.set('APIFailSimulator', { enabled: true });
  expect(await log()).toEqual([false, 'Simulated Internal Server Error (500)']);
  fakes.storage.set('APIFailSimulator', { enabled: false });
  expect(await log()).toEqual([true, undefined]);
  expect(server.requests[0]?.body).toEqual({
    storyId: '1',
    isWatchComplete: true,
    watchDuration: 900,
    thumbStopDuration: 100,
  });
});
