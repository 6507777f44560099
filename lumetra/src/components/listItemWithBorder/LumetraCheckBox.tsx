import { StyleSheet, View } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';

import { IcCheck } from '../../icons';
import { useLumetraTheme } from '../../provider';
import type { LumetraThemeValueProvider } from '../../theme';
import { useSelection } from './useSelection';

const designer = (theme: LumetraThemeValueProvider) => ({
  check: theme.getColor('listItemWithBorderCheckedColor'),
  backgrounds: [
    theme.getColor('listItemWithBorderCheckBoxBackgroundColor'),
    theme.getColor('listItemWithBorderCheckBoxSelectedBackgroundColor'),
  ],
  borders: [
    theme.getColor('listItemWithBorderCheckBoxBorderColor'),
    theme.getColor('listItemWithBorderCheckBoxSelectedBorderColor'),
  ],
});

export function LumetraCheckBox({ isSelected }: { isSelected: boolean }) {
  const { themeValueProvider } = useLumetraTheme();
  const { check, backgrounds, borders } = designer(themeValueProvider);
  const selection = useSelection(isSelected);
  const boxStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(selection.get(), [0, 1], backgrounds),
    borderColor: interpolateColor(selection.get(), [0, 1], borders),
  }));
  return (
    <Animated.View style={[styles.box, boxStyle]}>
      <View testID="checkBoxIcon" style={{ opacity: isSelected ? 1 : 0 }}>
        <IcCheck size="medium" color={check} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ box: { borderRadius: 4, borderWidth: 1 } });
