import { addBackButtonHandler, type BackButtonHandler } from '@orlenta/platform';
import { useEffect, useEffectEvent, type DependencyList } from 'react';

/**
 * Handles the phone's or browser's back button while the component is mounted. The latest handler is called first. It
 * returns true when it has handled the press, or false to pass it on, finally to the navigator. A change in
 * `dependencies` registers the handler again.
 */
export function useHardwareBackButton(handler: BackButtonHandler, dependencies: DependencyList = []): void {
  const onPress = useEffectEvent(handler);
  // eslint-disable-next-line react-hooks/exhaustive-deps -- the caller decides when the handler moves up
  useEffect(() => addBackButtonHandler(() => onPress()), dependencies);
}
