export type BreathingPhase = 'breath-in' | 'hold' | 'breath-out';

/** In seconds, in the order of one cycle. */
export const BREATHING_PHASE_DURATIONS = {
  'breath-in': { duration: 4 },
  hold: { duration: 7 },
  'breath-out': { duration: 8 },
} as const satisfies Record<BreathingPhase, object>;

export const BREATHING_PHASES = Object.keys(BREATHING_PHASE_DURATIONS) as BreathingPhase[];

/** What the page shows in each second of the exercise. */
export const BREATHING_TIMELINE = [0, 1].flatMap((finishedCycles) =>
  BREATHING_PHASES.flatMap((phase) => {
    const { duration } = BREATHING_PHASE_DURATIONS[phase];
    return Array.from({ length: duration }, (_, second) => ({
      finishedCycles,
      phase,
      secondsLeft: duration - second,
    }));
  }),
);
