import { LumetraPubSubToken, messageOf } from '../../bus';

/** `storyIndex` counts in the player's list, which is reversed in right-to-left layouts. */
export interface PagePosition {
  storyIndex: number;
  storyItemIndex: number;
}

const Token = LumetraPubSubToken;

export class StoryItemNextActionPubSubData extends messageOf<PagePosition>(Token.STORY_ITEM_NEXT_ACTION) {}
export class StoryItemPrevActionPubSubData extends messageOf<PagePosition>(Token.STORY_ITEM_PREV_ACTION) {}
export class StoryClosedPubSubData extends messageOf<PagePosition>(Token.STORY_CLOSED) {}
export class StorySwipedDownPubSubData extends messageOf(Token.STORY_SWIPED_DOWN) {}
export class StoriesFinishedPubSubData extends messageOf(Token.STORIES_FINISHED) {}
export class StorySwipeStartPubSubData extends messageOf<{ storyIndex: number }>(Token.STORIES_SWIPE_START) {}
export class StorySwipeEndPubSubData extends messageOf<{ storyIndex: number }>(Token.STORIES_SWIPE_END) {}
