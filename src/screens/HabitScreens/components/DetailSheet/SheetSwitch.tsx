import {
  choiceControl,
  LumetraPressable,
  LumetraText,
  LumetraToggle,
  scaleHeight,
  scaleWidth,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

interface SheetSwitchProps {
  label: string;
  isActive: boolean;
  onPress: () => void;
}

/** The row that turns a detail on and off. */
export const SheetSwitch = ({ label, isActive, onPress }: SheetSwitchProps) => (
  <LumetraPressable {...choiceControl({ role: 'switch', isChosen: isActive, onPress })} style={styles.row}>
    <View style={styles.label}>
      <LumetraText variant="body1Regular">{label}</LumetraText>
    </View>
    <LumetraToggle isActive={isActive} />
  </LumetraPressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    paddingVertical: scaleHeight(16),
  },
  label: { flex: 1 },
});
