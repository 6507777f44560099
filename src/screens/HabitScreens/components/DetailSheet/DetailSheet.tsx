import {
  LumetraButton,
  LumetraModal,
  LumetraModalHeader,
  type LumetraModalRef,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useScreenBottomDistance,
} from '@orlenta/lumetra';
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View } from 'react-native';

interface DetailSheetProps {
  modalRef: Ref<LumetraModalRef>;
  title: string;
  /** Closing the sheet in any other way applies nothing. */
  onApply: () => void;
  isApplyDisabled?: boolean;
  children?: ReactNode;
}

/** The frame of the sheets behind the rows of the editor. What is set in them lives in their owners. */
export function DetailSheet({
  modalRef,
  title,
  onApply,
  isApplyDisabled = false,
  children,
}: DetailSheetProps) {
  const { localize } = useLocalization();
  const bottom = useScreenBottomDistance();
  return (
    <LumetraModal ref={modalRef} position="bottom">
      <LumetraModalHeader title={title} />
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
