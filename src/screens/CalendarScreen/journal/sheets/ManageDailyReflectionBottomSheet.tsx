import {
  IcEdit,
  IcRemove,
  IcShow,
  type LocalizationKey,
  LumetraDivider,
  type LumetraIcon,
  LumetraModal,
  type LumetraModalRef,
  LumetraText,
  LumetraTouchable,
  ModalTitle,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useScreenBottomDistance,
} from '@orlenta/lumetra';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface ManageDailyReflectionBottomSheetProps {
  ref: Ref<LumetraModalRef>;
  onSeeSummaryButton: () => void;
  onEditButton: () => void;
  onDeleteButton: () => void;
  onBottomSheetHide?: () => void;
}

export function ManageDailyReflectionBottomSheet({
  ref,
  onSeeSummaryButton,
  onEditButton,
  onDeleteButton,
  onBottomSheetHide,
}: ManageDailyReflectionBottomSheetProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const bottom = useScreenBottomDistance();
  return (
    <LumetraModal ref={ref} position="bottom" onModalHide={onBottomSheetHide}>
      <View style={[styles.content, { paddingBottom: bottom }]}>
        <ModalTitle>
          <LumetraText
            variant="overlineBold"
            color={themeValueProvider.getColor('globalUiCoolGray400')}
            margin={{ bottom: scaleHeight(8) }}
          >
            {localize('manageDailyReflection_bottomSheet_title_text')}
          </LumetraText>
        </ModalTitle>
        <Action
          Icon={IcShow}
          text="manageDailyReflection_bottomSheet_seeSummary_text"
          onPress={onSeeSummaryButton}
        />
        <LumetraDivider />
        <Action Icon={IcEdit} text="manageDailyReflection_bottomSheet_edit_text" onPress={onEditButton} />
        <LumetraDivider />
        <Action
          Icon={IcRemove}
          text="manageDailyReflection_bottomSheet_delete_text"
          onPress={onDeleteButton}
        />
      </View>
    </LumetraModal>
  );
}

function Action({ Icon, text, onPress }: { Icon: LumetraIcon; text: LocalizationKey; onPress: () => void }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  return (
    <LumetraTouchable opacity={0.6} onPress={() => onPress()} style={styles.action}>
      <Icon size="medium" color={themeValueProvider.getColor('textColor')} />
      <LumetraText variant="body1Medium" alignSelf="center" flexShrink={1}>
        {localize(text)}
      </LumetraText>
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: scaleHeight(24), paddingHorizontal: scaleWidth(24) },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    paddingVertical: scaleWidth(16),
  },
});
