import { useEffect, useEffectEvent } from 'react';

import { LumetraPubSub, LumetraPubSubData, LumetraPubSubToken } from '../../bus';

/** `storyIndex` counts in the player's list, which is reversed in right-to-left layouts. */
export interface PagePosition {
  storyIndex: number;
  storyItemIndex: number;
}

const messageOf = <Data = void>(token: string) =>
  class extends LumetraPubSubData<Data> {
    static readonly token = token;
    constructor(data: Data) {
      super(token, data);
    }
  };

const Token = LumetraPubSubToken;

export class StoryItemNextActionPubSubData extends messageOf<PagePosition>(Token.STORY_ITEM_NEXT_ACTION) {}
export class StoryItemPrevActionPubSubData extends messageOf<PagePosition>(Token.STORY_ITEM_PREV_ACTION) {}
export class StoryClosedPubSubData extends messageOf<PagePosition>(Token.STORY_CLOSED) {}
export class StorySwipedDownPubSubData extends messageOf(Token.STORY_SWIPED_DOWN) {}
export class StoriesFinishedPubSubData extends messageOf(Token.STORIES_FINISHED) {}
export class StorySwipeStartPubSubData extends messageOf<{ storyIndex: number }>(Token.STORIES_SWIPE_START) {}
export class StorySwipeEndPubSubData extends messageOf<{ storyIndex: number }>(Token.STORIES_SWIPE_END) {}

/** Subscribes while the component is mounted. */
export function useMessage<Data>(
  { token }: { token: string; prototype: LumetraPubSubData<Data> },
  handler: (data: Data) => unknown,
): void {
  const onMessage = useEffectEvent(handler);
  useEffect(() => {
    const listener = (_topic: string, message: LumetraPubSubData) => void onMessage(message.data as Data);
    LumetraPubSub.subscribe(token, listener);
    return () => LumetraPubSub.unsubscribe(listener);
  }, [token]);
}
