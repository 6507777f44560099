import { systemName } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';
import { G, Path, Svg } from 'react-native-svg';

import { useLumetraTheme } from '../../../provider';
import { scaleWidth } from '../../../scaling';

function Indicator({ isUpsideDown }: { isUpsideDown: boolean }) {
  const color = useLumetraTheme().themeValueProvider.getColor('rulerSelectIndicatorColor');
  return (
    <Svg width={scaleWidth(10)} height={scaleWidth(32)} viewBox="0 0 10 32" fill="none">
      <G transform={isUpsideDown ? 'rotate(180 5 16)' : undefined}>
        <Path d="M10 5c0 2.8-3.3 6.4-5 8.2C3.3 11.4 0 7.8 0 5a5 5 0 0 1 10 0Z" fill={color} />
        <Path d="M5 17v14" stroke={color} strokeWidth={2} strokeLinecap="round" strokeDasharray="5 5" />
      </G>
    </Svg>
  );
}

export function TopIndicator() {
  return (
    <View style={styles.top}>
      <Indicator isUpsideDown={false} />
    </View>
  );
}

export function BottomIndicator() {
  return (
    <View style={styles.bottom}>
      <Indicator isUpsideDown />
    </View>
  );
}

const styles = StyleSheet.create({
  top: { marginBottom: systemName === 'android' ? 0 : scaleWidth(16) },
  bottom: { position: 'absolute', bottom: 0, alignSelf: 'center', pointerEvents: 'none' },
});
