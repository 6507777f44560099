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

interface DeleteReflectionModalProps {
  ref: Ref<LumetraModalRef>;
  loading: boolean;
  /** Also when the dialog has gone for another reason. */
  onCancel: () => void;
  onDelete: () => void;
}

export function DeleteReflectionModal({ ref, loading, onCancel, onDelete }: DeleteReflectionModalProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  return (
    <LumetraModal ref={ref} swipeDisabled={loading} onModalHide={onCancel}>
      <View style={styles.content}>
        <ModalTitle>
          <LumetraText variant="headline2">{localize('deleteDailyReflectionModal_title_text')}</LumetraText>
        </ModalTitle>
        <LumetraText variant="body1Regular" margin={{ bottom: scaleHeight(16) }}>
          {localize('deleteDailyReflectionModal_description_text')}
        </LumetraText>
        <LumetraButton
          size="large"
          loading={loading}
          title={localize('deleteDailyReflectionModal_cancelButton_text')}
          onPress={onCancel}
        />
        <LumetraButton
          size="large"
          variant="text-only"
          color={themeValueProvider.getColor('habitRed100')}
          loading={loading}
          title={localize('deleteDailyReflectionModal_deleteButton_text')}
          onPress={onDelete}
        />
      </View>
    </LumetraModal>
  );
}

const styles = StyleSheet.create({
  content: { gap: scaleHeight(8), padding: scaleWidth(24), paddingBottom: scaleHeight(8) },
});
