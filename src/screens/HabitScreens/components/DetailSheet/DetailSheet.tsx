import {
  LumetraButton,
  LumetraModal,
  LumetraModalHeader,
  type LumetraModalProps,
  type LumetraModalRef,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useScreenBottomDistance,
} from '@orlenta/lumetra';
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';

interface DetailSheetProps extends Pick<LumetraModalProps, 'onModalWillShow' | 'onModalWillHide'> {
  modalRef: Ref<LumetraModalRef>;
  title: string;
  headerRight?: ReactNode;
  /** Closing the sheet in any other way applies nothing. */
  onApply: () => void;
  isApplyDisabled?: boolean;
  children?: ReactNode;
}

/** The layout of the editor's sheets: header, content and Apply button. The caller holds the state. */
export function DetailSheet({
  modalRef,
  title,
  headerRight,
  onApply,
  isApplyDisabled = false,
  children,
  ...modalEvents
}: DetailSheetProps) {
  const { localize } = useLocalization();
  const bottom = useScreenBottomDistance();
  return (
    <LumetraModal ref={modalRef} position="bottom" {...modalEvents}>
      <LumetraModalHeader title={title} headerRight={headerRight} />
      <View style={[styles.content, { paddingBottom: bottom }]}>
        {children}
        <LumetraButton
          size="large"
          disabled={isApplyDisabled}
          title={localize('cutomizeHabit_editSheet_applyButton_text')}
          margin={{ top: scaleHeight(16) }}
          onPress={onApply}
        />
      </View>
    </LumetraModal>
  );
}

const styles = StyleSheet.create({ content: { flexShrink: 1, paddingHorizontal: scaleWidth(24) } });
