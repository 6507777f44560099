declare module '../database/schema' {
  interface Schema {
    seenStory: { accountId: string; storyId: string; seenAt: Date };
    storyTotal: {
      storyId: string;
      views: number;
      completeViews: number;
      watchedMs: number;
      pausedMs: number;
    };
  }
}

export {};
