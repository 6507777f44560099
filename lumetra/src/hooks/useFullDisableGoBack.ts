import { addBackButtonHandler } from '@orlenta/platform';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Disables the back gesture and the back button on this screen. */
export function useFullDisableGoBack(isEnabled = true): void {
  const navigation = useNavigation();
  useEffect(() => {
    if (!isEnabled) return;
    navigation.setOptions({ gestureEnabled: false });
    // The back button still works on a screen above this one.
    const removeBackHandler = addBackButtonHandler(() => navigation.isFocused());
    return () => {
      removeBackHandler();
      navigation.setOptions({ gestureEnabled: true });
    };
  }, [isEnabled, navigation]);
}
