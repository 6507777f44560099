export { StoryHeader, type StoryHeaderProps } from './player/StoryHeader';
export { LumetraStory, type LumetraStoryProps, type LumetraStoryRef } from './player/LumetraStory';
export { StoryItem as LumetraStoryItem, type StoryItemProps } from './player/StoryItem';
export { StoryPager, type StoryPagerProps } from './player/StoryPager';
export { Stories as LumetraStories, type LumetraStoriesProps, type LumetraStoriesRef } from './row/Stories';
export { StoryCard as LumetraStoryCard, type StoryCardProps } from './row/StoryCard';
export { unseenFirst } from './row/unseenFirst';
export * from './types';
