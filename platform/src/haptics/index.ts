import { selectionAsync } from 'expo-haptics';
import { Vibration } from 'react-native';

/** The light tick of a choice; a plain vibration where the device has no haptic engine. */
export function playSelectionHaptic(): void {
  selectionAsync().catch(() => Vibration.vibrate());
}
