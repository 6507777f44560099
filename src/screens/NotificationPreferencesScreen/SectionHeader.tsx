import { LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

export function SectionHeader({ Icon, title }: { Icon: ReactNode; title: string }) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  return (
    <View style={styles.row}>
      {Icon}
      <View accessible role="heading" aria-level={2} style={styles.title}>
        <LumetraText variant="overlineRegular" color={getColor('globalUiCoolGray400')}>
          {title}
        </LumetraText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8), marginTop: scaleHeight(24) },
  title: { flex: 1 },
});
