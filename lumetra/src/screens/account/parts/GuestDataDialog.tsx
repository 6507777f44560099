import { useEffect, useImperativeHandle, useRef, type Ref } from 'react';
import { Keyboard } from 'react-native';

import { LumetraDialog, type LumetraDialogRef } from '../../../components/dialog';
import { useLocalization } from '../../../provider';
import type { AskAboutGuestData } from '../../../services/authentication/types';

type Choice = Awaited<ReturnType<AskAboutGuestData>>;

export interface GuestDataDialogRef {
  ask: AskAboutGuestData;
}

interface GuestDataDialogProps {
  ref: Ref<GuestDataDialogRef>;
  /** On a page that creates an account. */
  createsAccount?: boolean;
}

/** Asks a guest whose habits and notes may belong to somebody else than the member who signs in. */
export function GuestDataDialog({ ref, createsAccount }: GuestDataDialogProps) {
  const { localize } = useLocalization();
  const dialog = useRef<LumetraDialogRef>(null);
  const choice = useRef<Choice>(undefined);
  const resolve = useRef<(choice: Choice) => void>(undefined);

  useImperativeHandle(ref, () => ({
    ask() {
      choice.current = undefined;
      // On a small phone the dialog needs the room of the keyboard.
      Keyboard.dismiss();
      dialog.current?.showDialog();
      return new Promise((answer) => (resolve.current = answer));
    },
  }));
  // A screen that closes under the dialog ends the sign-in.
  useEffect(() => () => resolve.current?.(undefined), []);

  return (
    <LumetraDialog
      ref={dialog}
      header={localize('guestData_title')}
      description={localize('guestData_description')}
      buttons={[
        {
          type: 'primary',
          title: localize('guestData_take_button'),
          onPress: () => void (choice.current = 'take'),
        },
        {
          type: 'secondary',
          title: localize(createsAccount ? 'guestData_create_button' : 'guestData_leave_button'),
          onPress: () => void (choice.current = 'leave'),
        },
        { type: 'text-only', title: localize('dialogBox_cancelButton_text') },
      ]}
      onDialogClosed={() => resolve.current?.(choice.current)}
    />
  );
}
