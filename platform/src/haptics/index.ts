import { impactAsync, ImpactFeedbackStyle, selectionAsync } from 'expo-haptics';
import { Vibration } from 'react-native';

/** The light tick of a choice; a plain vibration where the device has no haptic engine. */
export function playSelectionHaptic(): void {
  selectionAsync().catch(() => Vibration.vibrate());
}

/** A knock that marks a moment, such as a second of a countdown; a plain vibration without a haptic engine. */
export function playImpactHaptic(strength: 'medium' | 'heavy'): void {
  const style = strength === 'heavy' ? ImpactFeedbackStyle.Heavy : ImpactFeedbackStyle.Medium;
  impactAsync(style).catch(() => Vibration.vibrate());
}
