import {
  arrowKeys,
  choiceControl,
  IcCheckBold,
  LumetraButton,
  LumetraEmojiIcon,
  LumetraEmojis,
  LumetraModal,
  LumetraModalHeader,
  type LumetraModalRef,
  LumetraPressable,
  scaleHeight,
  scaleWidth,
  useEmojiName,
  useLocalization,
  useScreenBottomDistance,
  VerticalGradient,
} from '@orlenta/lumetra';
import { type Ref, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

import { ICON_DATA } from './iconData';

interface IconBottomSheetProps {
  iconBottomSheetRef: Ref<LumetraModalRef>;
  /** Read when the sheet is created. */
  initialIcon: string;
  /** The owner hides the sheet. */
  onApplyButton: (icon: string) => void;
}

const COLUMNS = 6;

/** A grid of the icons that a custom habit can have. */
export function IconBottomSheet({ iconBottomSheetRef, initialIcon, onApplyButton }: IconBottomSheetProps) {
  const { localize } = useLocalization();
  const bottom = useScreenBottomDistance();
  const [selectedIcon, setSelectedIcon] = useState(initialIcon);
  // The grid is one tab stop; the arrow keys move inside it. The initial icon's row may not be rendered yet.
  const tabStop = selectedIcon === initialIcon ? ICON_DATA[0]?.icon : selectedIcon;
  return (
    <LumetraModal ref={iconBottomSheetRef} position="bottom">
      <LumetraModalHeader title={localize('editIconSheet_topBar_text')} />
      <View style={[styles.content, { paddingBottom: bottom }]}>
        <View
          role="radiogroup"
          aria-label={localize('editIconSheet_topBar_text')}
          {...arrowKeys()}
          style={styles.grid}
        >
          <FlatList
            data={ICON_DATA}
            extraData={selectedIcon}
            numColumns={COLUMNS}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item: { icon } }) => (
              <IconCell
                icon={icon}
                isSelected={icon === selectedIcon}
                isTabStop={icon === tabStop}
                onPress={setSelectedIcon}
              />
            )}
            showsVerticalScrollIndicator={false}
            style={styles.list}
            contentContainerStyle={styles.rows}
          />
          <VerticalGradient
            stops={[
              [0, 'rgba(255,255,255,0)'],
              [1, 'rgba(255,255,255,1)'],
            ]}
            style={styles.fade}
          />
        </View>
        <LumetraButton
          size="large"
          title={localize('cutomizeHabit_editSheet_applyButton_text')}
          onPress={() => onApplyButton(selectedIcon)}
        />
      </View>
    </LumetraModal>
  );
}

interface IconCellProps {
  icon: string;
  isSelected: boolean;
  isTabStop: boolean;
  onPress: (icon: string) => void;
}

function IconCell({ icon, isSelected, isTabStop, onPress }: IconCellProps) {
  const nameOf = useEmojiName();
  const { themeValueProvider } = useTypedLumetraTheme();
  const { getColor } = themeValueProvider;
  return (
    <LumetraPressable
      {...choiceControl({ role: 'radio', isChosen: isSelected, onPress: () => onPress(icon) })}
      aria-label={nameOf(icon)}
      tabIndex={isTabStop ? 0 : -1}
      backgroundColor={isSelected ? getColor('habitGreen100') : undefined}
      style={styles.cell}
    >
      <LumetraEmojiIcon emoji={LumetraEmojis[icon]} />
      {isSelected && (
        <View
          style={[
            styles.badge,
            { backgroundColor: getColor('habitGreen100'), borderColor: getColor('globalUiOpacityWhite') },
          ]}
        >
          <IcCheckBold size="small" color={getColor('white')} />
        </View>
      )}
    </LumetraPressable>
  );
}

const RING_ROOM = 4;

const styles = StyleSheet.create({
  content: { flexShrink: 1, maxHeight: scaleHeight(649), paddingHorizontal: scaleWidth(24) },
  grid: { flexShrink: 1 },
  // The padding is room for the focus rings, which the list would cut off.
  list: { marginHorizontal: -RING_ROOM },
  rows: { paddingTop: scaleHeight(8), paddingBottom: scaleHeight(32), paddingHorizontal: RING_ROOM },
  cell: {
    flex: 1,
    height: scaleWidth(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleWidth(12),
  },
  badge: {
    position: 'absolute',
    top: scaleWidth(-4),
    end: scaleWidth(-4),
    width: scaleWidth(20),
    height: scaleWidth(20),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: scaleWidth(2),
    borderRadius: scaleWidth(10),
  },
  fade: { position: 'absolute', bottom: 0, start: 0, end: 0, height: scaleHeight(32) },
});
