export type StoryKeyActions = Record<'showPrevious' | 'showNext' | 'pause' | 'release', () => unknown>;

/** Phones have no keys for stories. */
export function useStoryKeys(_isEnabled: boolean, _actions: StoryKeyActions): void {}
