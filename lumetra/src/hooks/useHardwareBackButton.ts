import { addBackButtonHandler, type BackButtonHandler } from '@orlenta/platform';
import { useEffect, useEffectEvent, type DependencyList } from 'react';

/**
 * Hears the back button of the phone or browser while the component is mounted. The latest handler is asked
 * first. It returns true when it has dealt with the press, and false to pass it on, in the end to the navigator.
 * A change in `dependencies` makes the handler the latest again.
 */
export function useHardwareBackButton(handler: BackButtonHandler, dependencies: DependencyList = []): void {
  const onPress = useEffectEvent(handler);
  // eslint-disable-next-line react-hooks/exhaustive-deps -- the caller decides when the handler moves up
  useEffect(() => addBackButtonHandler(() => onPress()), dependencies);
}
