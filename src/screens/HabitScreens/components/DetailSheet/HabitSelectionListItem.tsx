import { IcArrowRight, LumetraPressable, LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface HabitSelectionListItemProps {
  title: string;
  selectedValue?: string;
  /** Renders an element in place of the value. */
  renderIcon?: () => ReactNode;
  isArrowIconVisible?: boolean;
  onPress: () => void;
}

/** A pressable editor row with a title and the current value. */
export function HabitSelectionListItem({
  title,
  selectedValue,
  renderIcon,
  isArrowIconVisible = true,
  onPress,
}: HabitSelectionListItemProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { getColor } = themeValueProvider;
  return (
    <LumetraPressable onPress={onPress} style={styles.row}>
      <View style={styles.title}>
        <LumetraText variant="body3Medium" color={getColor('globalUiCoolGray400')}>
          {title}
        </LumetraText>
      </View>
      {renderIcon?.()}
      {!renderIcon && !!selectedValue && (
        <LumetraText
          variant="body3Medium"
          color={getColor('globalUiCoolGray800')}
          alignSelf="center"
          textAlign="right"
          flexShrink={1}
        >
          {selectedValue}
        </LumetraText>
      )}
      {isArrowIconVisible && <IcArrowRight size="small" />}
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
  title: { flexGrow: 1 },
});
