import type { AlertButton, AlertOptions } from 'react-native';

import { showSystemAlert } from './systemAlert';

export interface LumetraAlertButton extends Omit<AlertButton, 'onPress'> {
  /** Does its work before the waiting caller goes on. */
  onPress?: (value?: string) => void;
}

/**
 * Shows the system's alert and waits until a button has been pressed and has done its work.
 * Without buttons it waits for nothing.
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
    const waitedFor = buttons.map(({ onPress, ...button }) => ({
      ...button,
      onPress: (value?: string) => {
        onPress?.(value);
        resolve(value);
      },
    }));
    showSystemAlert({ title, message, buttons: waitedFor, options });
    if (buttons.length === 0) resolve(undefined);
  });
}
