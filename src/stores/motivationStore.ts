import type { MotivationTheme } from '#/config/AppConfigIndex';

import { createStore } from './createStore';

export interface MotivationStoreState {
  /** The user's own switch for the banner. */
  isBannerActive: boolean;
  isSwipeAnimationDisplayed: boolean;
  selectedItem: MotivationTheme;
  /** Localization key of today's first quote. */
  dailyTextItem: string;
  /** ISO 8601 string: when the daily quotes last changed. */
  syncDate: string;
}

export const INITIAL_MOTIVATION_STORE_STATE: MotivationStoreState = {
  isBannerActive: true,
  isSwipeAnimationDisplayed: false,
  selectedItem: { id: '', image: '', tinyImage: '', blurImage: '' },
  dailyTextItem: 'affirmation_opt_133',
  syncDate: new Date().toISOString(),
};

export const useMotivationStore = createStore(INITIAL_MOTIVATION_STORE_STATE);
