import type { BadgeSummary, ListedBadge, NewBadge } from './badge';
import type { ArticleDetail, FeedCategory, QuizDetail, StoryPage, StorySummary, StoryView } from './discover';
import type {
  Habit,
  HabitCompletionRequest,
  HabitDaySummary,
  HabitItem,
  HabitPreset,
  HabitReminder,
  HabitSkipRequest,
  HabitStickerRequest,
  HabitStreakDetail,
  HabitStreakPage,
  HabitToSave,
  SavedHabit,
  SubhabitCompletion,
} from './habit';
import type { DeleteLogRequest, Journal, SaveLogRequest } from './journal';
import type { GuestData, UserDetail, UserInfo, UserProfile, UserSummary } from './user';

/**
 * The endpoints for signed-in users: what each takes as its body and what it answers. A path is spelled as the back end
 * declares it, without its query.
 */
export interface Endpoints {
  'GET /api/v1/habit/list': { answer: SavedHabit[] };
  'GET /api/v1/habit/presets': { answer: HabitPreset[] };
  'GET /api/v1/habit/reminders': { answer: HabitReminder[] };
  'GET /api/v1/habit/details/:start/:end': { answer: HabitItem[] };
  'GET /api/v1/habit/summary/:start/:end': { answer: HabitDaySummary[] };
  'GET /api/v1/habit/:id': { answer: SavedHabit };
  'GET /api/v1/habit/:id/:date': { answer: HabitItem };
  'POST /api/v1/habit': { body: HabitToSave[]; answer: SavedHabit[] };
  'DELETE /api/v1/habit/:id': { answer: void };
  'POST /api/v1/habit/complete': { body: HabitCompletionRequest; answer: void };
  'POST /api/v1/habit/skip': { body: HabitSkipRequest; answer: void };
  'POST /api/v1/habit/sticker': { body: HabitStickerRequest; answer: void };
  'POST /api/v1/habit/subhabit/complete': { body: SubhabitCompletion[]; answer: void };
  'GET /api/v1/user/habitStreak/:take/:page': { answer: HabitStreakPage };
  'GET /api/v1/user/habitStreak/:id': { answer: HabitStreakDetail };

  'GET /api/v1/journal/:start/:end': { answer: Journal };
  'POST /api/v1/log': { body: SaveLogRequest; answer: void };
  'DELETE /api/v1/log': { body: DeleteLogRequest; answer: void };

  'GET /api/v1/badge': { answer: ListedBadge[] };
  'GET /api/v1/badge/summary': { answer: BadgeSummary };
  'GET /api/v1/badge/notification': { answer: NewBadge[] };

  'GET /api/v1/discover/feed': { answer: FeedCategory[] };
  'GET /api/v1/article/:id': { answer: ArticleDetail };
  'GET /api/v1/quiz/:id': { answer: QuizDetail };
  'GET /api/v1/routine/:id': { answer: Habit[] };
  'GET /api/v1/story/list': { answer: StorySummary[] };
  'GET /api/v1/story/items/:id': { answer: StoryPage[] };
  'POST /api/v1/story/seen': { body: { storyId: string; seenDate: string }; answer: void };
  'POST /api/v1/story/analytic': { body: StoryView; answer: void };

  /** Both are empty until the onboarding questions are answered. */
  'GET /api/v1/user/summary': { answer: UserSummary | undefined };
  'GET /api/v1/user/detail': { answer: UserDetail | undefined };
  'POST /api/v1/user/onboard': { body: UserProfile; answer: void };
  'POST /api/v1/user/reset': { answer: void };
  'POST /api/v1/user/open-app/log': { body: { date: string }; answer: void };
  'GET /api/v1/user/braze/check': { answer: { exists: boolean } };
  'POST /api/v1/user/braze': { answer: void };

  'GET /api/v1/user': { answer: UserInfo };
  'POST /api/v1/user': { body: { name?: string; surname?: string }; answer: void };
  'POST /api/v1/user/language': { body: { language: string }; answer: void };
  'POST /api/v1/user/country': { body: { country: string }; answer: void };
  'GET /api/v1/user/timezone': { answer: { timezone: string } };
  'POST /api/v1/user/timezone': { body: { timezone: string }; answer: void };
  'POST /api/v1/user/terms/approve': { answer: void };
  'POST /api/v1/user/register/match': {
    body: {
      email: string;
      name: string;
      surname: string;
      password: string;
      guest_data?: GuestData;
      /** A random text of the form, which corrects with it what it has registered, until somebody has signed in. */
      form_token?: string;
    };
    answer: void;
  };
  'POST /api/v1/password/change': { body: { currentPassword: string; newPassword: string }; answer: void };
  'POST /api/v1/device': { body: { id?: string | null; [detail: string]: unknown }; answer: { id: string } };
  'POST /api/v1/file/upload/url': { answer: { bucket: string; fileName: string; url: string } };
  'POST /api/v1/user/photo': { body: { imageUrl: string }; answer: void };
  'DELETE /api/v1/user/photo': { answer: void };
}

export type Method = 'GET' | 'POST' | 'DELETE';

/** The paths of a method as the back end declares them, such as "/api/v1/habit/:id". */
export type RouteOf<M extends Method, Name = keyof Endpoints> = Name extends `${M} ${infer Route}`
  ? Route
  : never;

type Part<Name, Key extends string> = Name extends keyof Endpoints
  ? Endpoints[Name] extends Record<Key, infer Content>
    ? Content
    : undefined
  : never;

export type BodyOf<M extends Method, Route extends string> = Part<`${M} ${Route}`, 'body'>;
export type AnswerOf<M extends Method, Route extends string> = Part<`${M} ${Route}`, 'answer'>;

/** The route with `Value` in place of each parameter. */
type Filled<
  Route extends string,
  Value extends string,
> = Route extends `${infer Start}:${string}/${infer Rest}`
  ? `${Start}${Value}/${Filled<Rest, Value>}`
  : Route extends `${infer Start}:${string}`
    ? `${Start}${Value}`
    : Route;

type WithoutQuery<Path extends string> = Path extends `${infer Start}?${string}` ? Start : Path;

/** The paths that a client may request, such as `/api/v1/habit/${string}`. */
export type PathOf<M extends Method> = Filled<RouteOf<M>, string> | `${Filled<RouteOf<M>, string>}?${string}`;

/**
 * The route that responds to a requested path. `/habit/${string}` also matches "/habit/list" and "/habit/:id/:date", so
 * a route with a sample value must match the path in turn.
 */
export type RouteTo<M extends Method, Path extends string, Route = RouteOf<M>> = Route extends string
  ? WithoutQuery<Path> extends Filled<Route, string>
    ? Filled<Route, '0'> extends WithoutQuery<Path>
      ? Route
      : never
    : never
  : never;
