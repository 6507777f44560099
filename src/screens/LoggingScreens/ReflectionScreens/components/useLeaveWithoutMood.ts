import { useGoBackIf } from '#/hooks';

import { useDraftMood } from './useDraftMood';

/**
 * Leaves a later step that was opened without a draft, by a link or by reloading the page. Saving from there would
 * replace the day's reflection with one that has no mood.
 */
export function useLeaveWithoutMood(): void {
  useGoBackIf(useDraftMood() === undefined);
}
