import {
  LumetraButton,
  LumetraModal,
  type LumetraModalRef,
  LumetraText,
  ModalTitle,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface SettingsModalProps {
  settingsDialogRef: Ref<LumetraModalRef>;
  /** Also when the dialog has gone for another reason. */
  onCancel: () => void;
  onConfirmButtonPress: () => void;
}

/** Says that the system keeps the app from notifying, and offers the way to its settings. */
export function SettingsModal({ settingsDialogRef, onCancel, onConfirmButtonPress }: SettingsModalProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  return (
    <LumetraModal ref={settingsDialogRef} onModalHide={onCancel}>
      <View style={styles.content}>
        <ModalTitle>
          <LumetraText variant="headline2" color={themeValueProvider.getColor('globalUiCoolGray800')}>
            {localize('notificationDisabledDialogbox_title_text')}
          </LumetraText>
        </ModalTitle>
        <LumetraText variant="body1Regular" margin={{ top: scaleHeight(12), bottom: scaleHeight(24) }}>
          {localize('notificationDisabledDialogbox_description_text')}
        </LumetraText>
        <LumetraButton
          size="large"
          title={localize('notificationDisabledDialogbox_confirmButton_text')}
          onPress={onConfirmButtonPress}
        />
        <LumetraButton
          size="large"
          variant="text-only"
          title={localize('notificationDisabledDialogbox_cancelButton_text_SC')}
          margin={{ top: scaleHeight(8) }}
          onPress={onCancel}
        />
      </View>
    </LumetraModal>
  );
}

const styles = StyleSheet.create({
  content: {
    paddingTop: scaleHeight(24),
    paddingHorizontal: scaleWidth(24),
    paddingBottom: scaleHeight(8),
  },
});
