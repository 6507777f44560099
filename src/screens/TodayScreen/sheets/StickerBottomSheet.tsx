import {
  arrowKeys,
  IcClose,
  IcRemove,
  LumetraModal,
  type LumetraModalRef,
  LumetraPressable,
  LumetraText,
  ModalTitle,
  scaleWidth,
  useControlName,
  useLocalization,
} from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStickerName, useTypedLumetraTheme } from '#/hooks';
import { STICKER_DATA, type StickerType } from '#/services/habits/records';

export interface StickerBottomSheetRef {
  show: (habitId: string, sticker: string | null) => void;
  hide: () => void;
}

interface StickerBottomSheetProps {
  ref: Ref<StickerBottomSheetRef>;
  /** "delete" for the sticker that the habit already has. */
  onStickerSelect: (habitId: string, stickerId: StickerType, action: 'update' | 'delete') => void;
  onBottomSheetHide?: () => void;
}

export function StickerBottomSheet({ ref, onStickerSelect, onBottomSheetHide }: StickerBottomSheetProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { getColor } = themeValueProvider;
  const { localize } = useLocalization();
  const nameOf = useControlName();
  const stickerName = useStickerName();
  const { bottom } = useSafeAreaInsets();
  const modal = useRef<LumetraModalRef>(null);
  const [habitId, setHabitId] = useState<string>();
  const [currentSticker, setCurrentSticker] = useState<string | null>(null);
  const tabStop = STICKER_DATA.find(({ id }) => id === currentSticker) ?? STICKER_DATA[0];

  const hide = () => {
    modal.current?.hide();
  };
  useImperativeHandle(ref, () => ({
    show(id, sticker) {
      setHabitId(id);
      setCurrentSticker(sticker);
      modal.current?.show();
    },
    hide,
  }));

  const onStickerButton = (stickerId: StickerType) => {
    if (habitId) onStickerSelect(habitId, stickerId, stickerId === currentSticker ? 'delete' : 'update');
    hide();
  };

  return (
    <LumetraModal ref={modal} position="bottom" onModalHide={onBottomSheetHide}>
      <View style={{ paddingBottom: bottom }}>
        <View style={styles.header}>
          <ModalTitle>
            <LumetraText variant="headline1" color={getColor('globalUiCoolGray800')}>
              {localize('addStickerSheet_title_text')}
            </LumetraText>
          </ModalTitle>
          <LumetraPressable
            accessibilityLabel={nameOf('close')}
            backgroundColor={getColor('globalUiCoolGray25')}
            onPress={hide}
            style={styles.close}
          >
            <IcClose size="small" color={getColor('globalUiCoolGray800')} />
          </LumetraPressable>
        </View>
        <View
          role="radiogroup"
          aria-label={localize('addStickerSheet_title_text')}
          {...arrowKeys({ isChoosing: false })}
          style={styles.grid}
        >
          {STICKER_DATA.map(({ id, component }) => {
            const isCurrent = id === currentSticker;
            return (
              <LumetraPressable
                key={id}
                role="radio"
                aria-checked={isCurrent}
                onPress={() => onStickerButton(id)}
                accessibilityLabel={stickerName(id)}
                tabIndex={id === tabStop?.id ? 0 : -1}
                backgroundColor={isCurrent ? getColor('globalUiCoolGray25') : undefined}
                style={styles.cell}
              >
                <Image
                  accessibilityLabel=""
                  source={component as number}
                  contentFit="contain"
                  style={styles.sticker}
                />
                {isCurrent && (
                  <View style={[styles.remove, { backgroundColor: getColor('habitRed100') }]}>
                    <IcRemove size="small" color={getColor('white')} />
                  </View>
                )}
              </LumetraPressable>
            );
          })}
        </View>
      </View>
    </LumetraModal>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: scaleWidth(24),
    paddingHorizontal: scaleWidth(24),
  },
  close: {
    width: scaleWidth(32),
    height: scaleWidth(32),
    borderRadius: scaleWidth(16),
    alignItems: 'center',
    justifyContent: 'center',
  },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: scaleWidth(16),
    padding: scaleWidth(24),
  },
  cell: {
    width: scaleWidth(98),
    height: scaleWidth(98),
    borderRadius: scaleWidth(16),
  },
  sticker: { flex: 1 },
  remove: {
    position: 'absolute',
    top: -scaleWidth(4),
    end: -scaleWidth(4),
    width: scaleWidth(24),
    height: scaleWidth(24),
    borderRadius: scaleWidth(12),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
