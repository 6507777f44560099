import { StyleSheet, View } from 'react-native';
import { Path, Svg } from 'react-native-svg';

import { LumetraText } from '../../../primitives';
import { scaleWidth } from '../../../scaling';

const WIDTH = scaleWidth(54);
const HEIGHT = scaleWidth(30);
const BUBBLE =
  'M9 1h36a8 8 0 0 1 8 8v6a8 8 0 0 1-8 8H31.738a.5.5 0 0 0-.384.18l-4.47 5.36a.5.5 0 0 1-.768 0l-4.47-5.36a.5.5 0 0 0-.384-.18H9a8 8 0 0 1-8-8V9a8 8 0 0 1 8-8Z';

/** A speech bubble for the value of a bar. The caller formats the text. */
export function LumetraBarTooltip({ text }: { text?: string | number }) {
  return (
    <View style={styles.tooltip}>
      <Svg aria-hidden width={WIDTH} height={HEIGHT} viewBox="0 0 54 30" fill="none">
        <Path d={BUBBLE} fill="#fff" stroke="#C8D0D2" />
      </Svg>
      <View style={styles.text}>
        <LumetraText variant="footnote2Regular" alignSelf="stretch" textAlign="center">
          {text}
        </LumetraText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tooltip: { width: WIDTH, height: HEIGHT },
  text: { ...StyleSheet.absoluteFill, top: scaleWidth(4) },
});
