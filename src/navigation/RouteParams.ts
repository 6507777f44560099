import type { ScreenName } from '#/constants/AppConstantsIndex';

/**
 * The parameters of every route that takes any. Each screen family adds its own in its `screens.ts`:
 *
 * @example
 * declare module '#/navigation/RouteParams' {
 *   interface RouteParams {
 *     EDIT_HABIT: { habitId: string };
 *   }
 * }
 */
export interface RouteParams {
  LOGGING_STACK: {
    [Step in LoggingStep]: { screen: Step; params?: ParamsOf<Step> };
  }[LoggingStep];
}

export const LOGGING_STEPS = [
  'HABIT_SELECTION',
  'ADD_HABIT',
  'CUSTOM_HABIT',
  'TODAY_MOOD_SCREEN',
  'FEELING_SELECTION_SCREEN',
  'NOTE_PREVIEW_SCREEN',
  'NOTIFICATION_PREFERENCES_MODAL',
] as const satisfies ScreenName[];

export type LoggingStep = (typeof LOGGING_STEPS)[number];

export type ParamsOf<Name extends ScreenName> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : undefined;

/** Opens a route. The parameters can be left out unless one of them is required. */
export type OpenRoute = <Name extends ScreenName>(
  name: Name,
  ...params: Name extends keyof RouteParams
    ? object extends RouteParams[Name]
      ? [params?: RouteParams[Name]]
      : [params: RouteParams[Name]]
    : []
) => void;
