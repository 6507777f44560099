export enum EntityTypes {
  STORY = 'story',
  QUIZ = 'quiz',
  ARTICLE = 'article',
}

export interface ArticleSummary {
  id: string;
  title?: string | null;
  headerImageLink?: string | null;
}

export interface ArticleDetail extends ArticleSummary {
  /** Names the article in analytics events, whatever its language. */
  titleEnglish?: string | null;
  subTitle?: string | null;
  /** An HTML fragment. */
  content?: string | null;
  shareLink?: string | null;
  minReadMinutes?: number | null;
  publishedDate?: string | null;
  routineId?: string | null;
}

export interface QuizSummary {
  id: string;
  title?: string | null;
  listImageLink?: string | null;
}

export interface QuizDetail extends QuizSummary {
  /** The path segment of the quiz's page. */
  slug: string;
  titleEnglish: string;
  recommendedRoutineId?: string | null;
}

export interface StorySummary {
  id: string;
  title: string;
  /** The address of a picture. */
  thumbnail: string;
  isSeen: boolean;
  seenDate: string | null;
  /** For how many seconds a seen story stays behind the unseen ones. */
  cooldown: number;
}

export interface StoryPage {
  id: string;
  /** The address of a picture. */
  image: string;
  text: string;
}

export interface StoryView {
  storyId: string;
  isWatchComplete: boolean;
  /** In milliseconds, as is `thumbStopDuration`, the time for which the story was paused. */
  watchDuration: number;
  thumbStopDuration: number;
}

export type FeedEntity<Article = ArticleSummary> =
  | { entityType: EntityTypes.ARTICLE; entity?: Article | null }
  | { entityType: EntityTypes.QUIZ; entity?: QuizSummary | null }
  | { entityType: EntityTypes.STORY; entity?: { id: string } | null };

export interface FeedCategory<Article = ArticleSummary> {
  id: string;
  title?: string | null;
  /** The address of the icon before the heading. */
  symbol?: string | null;
  backgroundColor?: string | null;
  entities?: FeedEntity<Article>[] | null;
}

/** The category of articles with routines, which the first-run tour opens. It exists in every language. */
export const WALKTHROUGH_ROUTINES_CATEGORY_ID = '18afde35-5a98-4a91-a2c1-f045c024fb78';
