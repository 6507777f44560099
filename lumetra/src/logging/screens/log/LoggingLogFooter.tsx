import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { VerticalGradient } from '../../../components/gradientFill/VerticalGradient';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { LoggingCtaButton } from '../../ctaButton/LoggingCtaButton';
import { CustomView } from '../../sheet/CustomView';

const FADE = [
  [0, 'rgba(255,255,255,0)'],
  [1, 'rgba(255,255,255,1)'],
] as const;

export function LoggingLogFooter() {
  const { bottom } = useSafeAreaInsets();
  return (
    <CustomView style={{ paddingBottom: bottom + scaleHeight(8) }}>
      <View style={styles.fade}>
        <VerticalGradient stops={FADE} />
      </View>
      <LoggingCtaButton margin={{ horizontal: scaleWidth(24), bottom: scaleHeight(8) }} />
    </CustomView>
  );
}

const styles = StyleSheet.create({
  fade: {
    position: 'absolute',
    top: -scaleHeight(22),
    width: '100%',
    height: scaleHeight(24),
    pointerEvents: 'none',
  },
});
