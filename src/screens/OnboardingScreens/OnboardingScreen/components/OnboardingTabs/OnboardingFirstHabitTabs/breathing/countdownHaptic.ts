import { playImpactHaptic } from '@orlenta/platform';

import { resolveService } from '#/services/serviceLocator';

/** A medium impact for each of 3, 2 and 1, and a heavy one at the end. Returns a function that stops the pattern. */
export function playCountdownHaptic(): () => void {
  let timers: ReturnType<typeof setTimeout>[] = [];
  try {
    playImpactHaptic('medium');
    timers = (['medium', 'medium', 'heavy'] as const).map((strength, index) =>
      setTimeout(() => playImpactHaptic(strength), (index + 1) * 1000),
    );
  } catch (error) {
    resolveService('ICrashlyticsService').recordError(
      error,
      'playGetReadyCountdownHaptic.playCountdownHaptic',
    );
  }
  return () => timers.forEach((timer) => clearTimeout(timer));
}

export const playGetReadyCountdownHaptic = playCountdownHaptic;
