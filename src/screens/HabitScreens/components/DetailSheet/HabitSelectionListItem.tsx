import { IcArrowRight, LumetraPressable, LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface HabitSelectionListItemProps {
  title: string;
  selectedValue: string;
  onPress: () => void;
}

/** What a detail of the habit is set to. */
export function HabitSelectionListItem({ title, selectedValue, onPress }: HabitSelectionListItemProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { getColor } = themeValueProvider;
  return (
    <LumetraPressable onPress={onPress} style={styles.row}>
      <View style={styles.title}>
        <LumetraText variant="body3Medium" color={getColor('globalUiCoolGray400')}>
          {title}
        </LumetraText>
      </View>
      <LumetraText
        variant="body3Medium"
        color={getColor('globalUiCoolGray800')}
        alignSelf="center"
        textAlign="right"
        flexShrink={1}
      >
        {selectedValue}
      </LumetraText>
      <IcArrowRight size="small" />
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
