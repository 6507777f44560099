import { addBackButtonHandler } from '@orlenta/platform';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Keeps the person on this screen: neither the back gesture nor the back button leaves it. */
export function useFullDisableGoBack(isEnabled = true): void {
  const navigation = useNavigation();
  useEffect(() => {
    if (!isEnabled) return;
    navigation.setOptions({ gestureEnabled: false });
    // A screen on top of this one may still be left.
    const freeBackButton = addBackButtonHandler(() => navigation.isFocused());
    return () => {
      freeBackButton();
      navigation.setOptions({ gestureEnabled: true });
    };
  }, [isEnabled, navigation]);
}
