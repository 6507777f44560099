import type { LottieSource } from '@orlenta/platform';

/** The app's animations. Each document is fetched when its animation first shows. */
export const AppAnimations = {} satisfies Record<string, LottieSource>;
