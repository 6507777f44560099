import { Query } from '../queryProcessor/Query';

export interface Story {
  id: string;
  title: string;
  thumbnail: string;
  isSeen: boolean;
  seenDate?: string | null;
  /** Seconds for which a seen story stays seen. */
  cooldown?: number;
}

export interface StoryItem {
  id: string;
  image: string;
  /** The text in the image, for screen readers. */
  text?: string;
}

/** Either the data or an error message; neither when the server failed without a message. */
export type StoryAnswer<Data> = { data?: Data; errorMessage?: string };

export class GetStoryListQuery extends Query<StoryAnswer<Story[]>> {
  readonly identifier = 'GetStoryList';

  constructor(readonly tag: string) {
    super();
  }
}

/** The pictures of one story. */
export class GetStoryItemsQuery extends Query<StoryAnswer<StoryItem[]>> {
  readonly identifier = 'GetStoryItems';

  constructor(readonly storyId: string) {
    super();
  }
}

/** The order in which a list of stories is shown. The app registers the executor. */
export class GetStoriesDataForDisplayQuery extends Query<{ data: Story[] }> {
  readonly identifier = 'GetStoriesDataForDisplay';
  readonly data: Story[];
  readonly tag: string;

  constructor({ data, tag }: { data: Story[]; tag: string }) {
    super();
    this.data = data;
    this.tag = tag;
  }
}
