import { playSelectionHaptic } from '@orlenta/platform';

export class HapticFeedback {
  /** Plays the selection haptic. */
  readonly triggerSelection = (): void => playSelectionHaptic();
}

const hapticFeedback = new HapticFeedback();

export const useHapticFeedback = (): HapticFeedback => hapticFeedback;
