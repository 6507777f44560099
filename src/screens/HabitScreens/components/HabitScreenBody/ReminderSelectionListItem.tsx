import {
  choiceControl,
  LumetraPressable,
  LumetraText,
  LumetraToggle,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface ReminderSelectionListItemProps {
  isEnabled: boolean;
  isClickable: boolean;
  /** The owner decides what the press changes. */
  onTogglePress: () => void;
}

export function ReminderSelectionListItem({
  isEnabled,
  isClickable,
  onTogglePress,
}: ReminderSelectionListItemProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  return (
    <LumetraPressable
      {...choiceControl({
        role: 'switch',
        isChosen: isEnabled,
        isDisabled: !isClickable,
        onPress: onTogglePress,
      })}
      style={styles.row}
    >
      <View style={styles.title}>
        <LumetraText
          variant="body3Medium"
          color={themeValueProvider.getColor(isClickable ? 'globalUiCoolGray400' : 'globalUiCoolGray200')}
        >
          {localize('habitScreen_banner_reminder_text')}
        </LumetraText>
      </View>
      <LumetraToggle isActive={isEnabled} />
    </LumetraPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(4),
    paddingVertical: scaleHeight(16),
  },
  title: { flex: 1 },
});
