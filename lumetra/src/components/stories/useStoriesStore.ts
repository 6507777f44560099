import { create } from 'zustand';

interface StoriesState {
  /** The face whose story plays; -1 while none does. */
  activeStoryIndex: number;
  isSwiping: boolean;
}

export const initialStoriesState: StoriesState = { activeStoryIndex: -1, isSwiping: false };

export const useStoriesStore = create<StoriesState>(() => initialStoriesState);
