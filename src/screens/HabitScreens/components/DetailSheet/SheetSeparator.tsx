import { LumetraDivider, LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

/** A word between two lines. */
export function SheetSeparator({ text }: { text: string }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <LumetraDivider />
      </View>
      <LumetraText
        variant="body3Medium"
        alignSelf="center"
        color={themeValueProvider.getColor('globalUiCoolGray400')}
      >
        {text}
      </LumetraText>
      <View style={styles.line}>
        <LumetraDivider />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(8),
    marginVertical: scaleHeight(8),
  },
  line: { flex: 1 },
});
