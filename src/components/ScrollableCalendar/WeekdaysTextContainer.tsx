import { getLocaleAwareWeekdays, LumetraText, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

/** The short names of the weekdays in seven equal columns. */
export function WeekdaysTextContainer({ style }: { style?: StyleProp<ViewStyle> }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { languageTag } = useLocalization();
  return (
    <View style={[styles.row, style]}>
      {getLocaleAwareWeekdays(languageTag).map(({ day, shortName }) => (
        <View key={day} style={styles.weekday}>
          <LumetraText
            variant="captionMiniBold"
            alignSelf="center"
            color={themeValueProvider.getColor('globalUiCoolGray400')}
          >
            {shortName.toLocaleUpperCase(languageTag)}
          </LumetraText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    marginTop: scaleWidth(12),
    paddingVertical: scaleWidth(8),
    paddingHorizontal: scaleWidth(16),
  },
  weekday: { flex: 1 },
});
