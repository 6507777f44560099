import { playSelectionHaptic } from '@orlenta/platform';

export class HapticFeedback {
  /** The light tick that confirms a choice. */
  readonly triggerSelection = (): void => playSelectionHaptic();
}

const hapticFeedback = new HapticFeedback();

export const useHapticFeedback = (): HapticFeedback => hapticFeedback;
