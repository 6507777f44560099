import { resolveService } from '../../container/LumetraDependencyContainer';
import { Command } from '../commandBus/Command';
import type { IAsyncCommandHandler } from '../commandBus/ICommandBus';
import { reportOutcome } from '../commandBus/reportOutcome';
import { isFault } from '../http/HttpServiceResponse';
import { maskSecrets } from '../http/maskSecrets';

export class MarkStoryAsSeenCommand extends Command {
  readonly identifier = 'MarkStoryAsSeen';

  constructor(readonly model: { id: string; date: Date }) {
    super();
  }
}

/** How long the user watched a story, in milliseconds. */
export class LogStoryAnalyticsCommand extends Command {
  readonly identifier = 'LogStoryAnalytics';

  constructor(
    readonly model: {
      id: string;
      watchDuration: number;
      thumbStopDuration: number;
      isAllStoryItemsSeen: boolean;
    },
  ) {
    super();
  }
}

export class MarkStoryAsSeenCommandHandler implements IAsyncCommandHandler<MarkStoryAsSeenCommand> {
  readonly identifier = 'MarkStoryAsSeen';
  private readonly insightApi = resolveService('IInsightApiService');

  async handleAsync(command: MarkStoryAsSeenCommand): Promise<void> {
    const { id, date } = command.model;
    const body = { storyId: id, seenDate: date.toISOString() };
    reportOutcome(command, await this.insightApi.post('/api/v1/story/seen', body));
  }
}

export class LogStoryAnalyticsCommandHandler implements IAsyncCommandHandler<LogStoryAnalyticsCommand> {
  readonly identifier = 'LogStoryAnalytics';
  private readonly insightApi = resolveService('IInsightApiService');
  private readonly crashlytics = resolveService('ICrashlyticsService');

  async handleAsync(command: LogStoryAnalyticsCommand): Promise<void> {
    const { id, isAllStoryItemsSeen, watchDuration, thumbStopDuration } = command.model;
    const response = await this.insightApi.post('/api/v1/story/analytic', {
      storyId: id,
      isWatchComplete: isAllStoryItemsSeen,
      watchDuration,
      thumbStopDuration,
    });
    reportOutcome(command, response);
    if (!isFault(response)) return;
    this.crashlytics.log('LogStoryAnalyticsCommand Response', maskSecrets(response));
    const tag = 'LogStoryAnalyticsCommandHandler.handleAsync';
    this.crashlytics.recordError(new Error('Log story analytics data failed'), tag);
  }
}
