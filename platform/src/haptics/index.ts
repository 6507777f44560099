import { impactAsync, ImpactFeedbackStyle, selectionAsync } from 'expo-haptics';
import { Vibration } from 'react-native';

/** The selection haptic; a plain vibration where the device has no haptic engine. */
export function playSelectionHaptic(): void {
  selectionAsync().catch(() => Vibration.vibrate());
}

/** The impact haptic, for example for each second of a countdown; a plain vibration without a haptic engine. */
export function playImpactHaptic(strength: 'medium' | 'heavy'): void {
  const style = strength === 'heavy' ? ImpactFeedbackStyle.Heavy : ImpactFeedbackStyle.Medium;
  impactAsync(style).catch(() => Vibration.vibrate());
}
