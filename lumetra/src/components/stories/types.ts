export interface StoryPageData {
  id: string;
  /** A local file, a remote URL, or an empty string for a page without an image. */
  imageUrl: string;
  /** The text in the image, for screen readers. */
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

/** Token "IStoryClosedEventProcessor": the app's analytics, notified of every story that the user leaves. */
export interface IStoryClosedEventProcessor {
  process(params: StoryClosedParams): void;
}

declare module '../../container/Services' {
  interface Services {
    IStoryClosedEventProcessor: IStoryClosedEventProcessor;
  }
}
