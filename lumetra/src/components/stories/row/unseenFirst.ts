import type { StoryListItem } from '../../../services/contentApi';

const seenTime = ({ seenDate }: StoryListItem) => Date.parse(seenDate ?? '') || 0;

/** The unseen stories in their order, then the seen ones with the most recently seen last. */
export const unseenFirst = (stories: readonly StoryListItem[]): StoryListItem[] => [
  ...stories.filter(({ isSeen }) => !isSeen),
  ...stories.filter(({ isSeen }) => isSeen).sort((one, other) => seenTime(one) - seenTime(other)),
];
