export interface StoryPageData {
  id: string;
  /** A local file, a remote address, or the empty text for a page without a picture. */
  imageUrl: string;
  /** The words in the picture, for screen readers. */
  text?: string;
  isRead: boolean;
  /** In seconds. */
  duration: number;
}

export interface StoryViewData {
  id: string;
  isRead: boolean;
  title: string;
  thumbnailUrl: string;
  /** Empty until the pages are loaded. */
  stories: StoryPageData[];
}

export enum StoryOpenActions {
  click = 'click',
  automatic = 'automatic',
}

export enum StoryClosedActions {
  closed = 'closed',
  swipeDown = 'swipeDown',
  storyOver = 'storyOver',
  skip = 'skip',
}

/** How a story was watched. Times are in seconds. */
export type StoryClosedParams = {
  storyId: string;
  storyOpenAction: StoryOpenActions;
  storyPosition: number;
  duration: number;
  storyViewItemCount: number;
  storyViewPercentage: number;
  storyClosedAction: StoryClosedActions;
  thumbstop: number;
};

/** Token "IStoryClosedEventProcessor": the app's analytics, told of every story that the user leaves. */
export interface IStoryClosedEventProcessor {
  process(params: StoryClosedParams): void;
}
