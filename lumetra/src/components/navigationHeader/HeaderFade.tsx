import { StyleSheet, View } from 'react-native';

import { scaleWidth } from '../../scaling';
import { VerticalGradient } from '../gradientFill/VerticalGradient';

/** Part of a header with this background: content that scrolls below the header fades out. */
export const HeaderFade = ({ color }: { color: string }) => (
  <View style={styles.fade}>
    <VerticalGradient
      stops={[
        [0, color],
        [1, color, 0],
      ]}
    />
  </View>
);

const styles = StyleSheet.create({
  fade: {
    position: 'absolute',
    top: '100%',
    start: 0,
    end: 0,
    height: scaleWidth(16),
    pointerEvents: 'none',
  },
});
