import { Query } from '../queryProcessor/Query';

export interface StoryListItem {
  id: string;
  title: string;
  thumbnail: string;
  isSeen: boolean;
  seenDate?: string | null;
  /** Seconds for which a seen story stays seen. */
  cooldown?: number;
}

export interface StoryItemData {
  id: string;
  image: string;
  /** The text in the image, for screen readers. */
  text?: string;
}

/** Either the data or an error message; neither when the server failed without a message. */
export type StoryAnswer<Data> = { data?: Data; errorMessage?: string };

export class GetStoryListQuery extends Query<StoryAnswer<StoryListItem[]>> {
  readonly identifier = 'GetStoryList';

  constructor(readonly tag: string) {
    super();
  }
}

/** The pages of one story. */
export class GetStoryItemsQuery extends Query<StoryAnswer<StoryItemData[]>> {
  readonly identifier = 'GetStoryItems';

  constructor(readonly storyId: string) {
    super();
  }
}

/** The order in which a list of stories is shown. The app registers the executor. */
export class GetStoriesDataForDisplayQuery extends Query<StoryAnswer<StoryListItem[]>> {
  readonly identifier = 'GetStoriesDataForDisplay';
  readonly data: StoryListItem[];
  readonly tag: string;

  constructor({ data, tag }: { data: StoryListItem[]; tag: string }) {
    super();
    this.data = data;
    this.tag = tag;
  }
}
