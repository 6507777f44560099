import {
  choiceControl,
  LumetraPressable,
  LumetraText,
  type LumetraTextProps,
  LumetraToggle,
  scaleHeight,
  scaleWidth,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

interface SwitchRowProps extends Pick<LumetraTextProps, 'color'> {
  label: string;
  variant?: LumetraTextProps['variant'];
  isActive: boolean;
  isDisabled?: boolean;
  onPress: () => void;
}

/** A row that turns something on and off. Its owner decides what a press changes. */
export const SwitchRow = ({
  label,
  variant = 'body1Regular',
  color,
  isActive,
  isDisabled,
  onPress,
}: SwitchRowProps) => (
  <LumetraPressable
    {...choiceControl({ role: 'switch', isChosen: isActive, isDisabled, onPress })}
    style={styles.row}
  >
    <View style={styles.label}>
      <LumetraText variant={variant} color={color}>
        {label}
      </LumetraText>
    </View>
    <LumetraToggle isActive={isActive} />
  </LumetraPressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(4),
    paddingVertical: scaleHeight(16),
  },
  label: { flex: 1 },
});
