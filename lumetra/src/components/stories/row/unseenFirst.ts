import type { Story } from '../../../services/contentApi';

const seenTime = ({ seenDate }: Story) => Date.parse(seenDate ?? '') || 0;

/** The unseen stories in their order, then the seen ones with the most recently seen last. */
export const unseenFirst = (stories: readonly Story[]): Story[] => [
  ...stories.filter(({ isSeen }) => !isSeen),
  ...stories.filter(({ isSeen }) => isSeen).sort((one, other) => seenTime(one) - seenTime(other)),
];
