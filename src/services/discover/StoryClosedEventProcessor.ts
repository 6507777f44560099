import type { IStoryClosedEventProcessor, StoryClosedParams } from '@orlenta/lumetra';

import { Events } from '#/constants/events';

import { logEvent } from '../events/logEvent';

export class StoryClosedEventProcessor implements IStoryClosedEventProcessor {
  process(params: StoryClosedParams): void {
    logEvent(Events.STORY_CLOSED, params);
  }
}
