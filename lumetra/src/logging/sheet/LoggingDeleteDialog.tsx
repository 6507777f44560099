/*
 * Shows a confirmation modal and hands the user's answer to the caller as a promise. `showDialog`
 * stores the promise's resolver in a ref, and the buttons, the modal's closing and the unmount all
 * answer through it. A promise settles only once, so the first answer counts and later calls do
 * nothing.
 */
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { LumetraButton } from '../../components/button';
import { LumetraModal, type LumetraModalRef, ModalTitle } from '../../components/modal';
import { LumetraText } from '../../primitives';
import { useLocalization, useLumetraTheme } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import { CustomView } from './CustomView';
import { loggingDeleteDialogRef } from './loggingDeleteDialogRef';

/** Asks for confirmation before a log is deleted. Closing it without the delete button resolves to false. */
export function LoggingDeleteDialog() {
  const { localize } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  const modal = useRef<LumetraModalRef>(null);
  const answer = useRef<(isConfirmed: boolean) => void>(undefined);

  // The handle is rebuilt after each render, but a question that is still open survives, because
  // its resolver lives in a ref.
  useImperativeHandle(loggingDeleteDialogRef, () => ({
    showDialog() {
      // A second request answers an open first one with false, so its caller does not wait forever
      // once the resolver is replaced.
      answer.current?.(false);
      modal.current?.show();
      return new Promise((resolve) => (answer.current = resolve));
    },
  }));
  // Answers false when the dialog unmounts with an open question, for example because the sheet
  // around it is gone.
  useEffect(() => () => answer.current?.(false), []);

  function closeWith(isConfirmed: boolean) {
    // The answer has to come before `hide`. Hiding makes the modal call `onModalWillHide`, which
    // answers false: after a confirmation the promise is already true and ignores that, but in the
    // reverse order the false could win.
    answer.current?.(isConfirmed);
    modal.current?.hide();
  }

  return (
    <LumetraModal ref={modal} position="center" onModalWillHide={() => answer.current?.(false)}>
      <CustomView style={styles.card}>
        <ModalTitle>
          <LumetraText variant="headline2">
            {localize('calendarScreen_deleteLogDialogueBox_title_text')}
          </LumetraText>
        </ModalTitle>
        <LumetraText variant="body1Regular" margin={{ top: scaleHeight(12) }}>
          {localize('calendarScreen_deleteLogDialogueBox_description_text')}
        </LumetraText>
        <LumetraButton
          variant="error"
          size="large"
          title={localize('calendarScreen_deleteLogDialogueBox_deleteButton_text')}
          bgColor={themeValueProvider.getColor('miradelSystemError500')}
          color={themeValueProvider.getColor('globalUiOpacityWhite')}
          margin={{ top: scaleHeight(32) }}
          onPress={() => closeWith(true)}
        />
        <LumetraButton
          variant="text-only"
          size="large"
          title={localize('calendarScreen_deleteLogDialogueBox_dismissButton_text')}
          margin={{ top: scaleHeight(8) }}
          onPress={() => closeWith(false)}
        />
      </CustomView>
    </LumetraModal>
  );
}

const styles = StyleSheet.create({ card: { padding: scaleWidth(24), paddingBottom: scaleHeight(12) } });
