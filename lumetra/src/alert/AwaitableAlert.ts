import type { AlertButton, AlertOptions } from 'react-native';

import { showSystemAlert } from './systemAlert';

export interface LumetraAlertButton extends Omit<AlertButton, 'onPress'> {
  /** Called before the promise of `AwaitableAlert` resolves. */
  onPress?: (value?: string) => void;
}

/**
 * Shows the system alert and resolves after the pressed button's handler has run. Without buttons it resolves at once.
 *
 * @example
 * await AwaitableAlert(title, question, [
 *   { text: localize('dialogBox_cancelButton_text'), style: 'cancel' },
 *   { text: localize('deleteButton'), style: 'destructive', onPress: deleteHabit },
 * ]);
 */
export function AwaitableAlert(
  title: string,
  message?: string,
  buttons: readonly LumetraAlertButton[] = [],
  options?: AlertOptions,
): Promise<unknown> {
  return new Promise((resolve) => {
    const awaitableButtons = buttons.map(({ onPress, ...button }) => ({
      ...button,
      onPress: (value?: string) => {
        onPress?.(value);
        resolve(value);
      },
    }));
    showSystemAlert({ title, message, buttons: awaitableButtons, options });
    if (buttons.length === 0) resolve(undefined);
  });
}
