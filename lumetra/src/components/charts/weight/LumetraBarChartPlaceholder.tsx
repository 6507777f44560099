import { LottieAnimation, type LottieSource } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';

import { scaleWidth } from '../../../scaling';
import { useControlName } from '../../controlName';
import { weightChartSkeletonAnimation } from './weightChartSkeletonAnimation';

const SKELETON: LottieSource = async () => ({ default: weightChartSkeletonAnimation() });

/** The skeleton of a chart card. It fills its parent. */
export function LumetraBarChartPlaceholder() {
  const nameOf = useControlName();
  return (
    <View role="progressbar" aria-label={nameOf('loading')} style={styles.placeholder}>
      <LottieAnimation source={SKELETON} autoPlay loop resizeMode="cover" style={StyleSheet.absoluteFill} />
    </View>
  );
}

const styles = StyleSheet.create({
  placeholder: { flex: 1, borderRadius: scaleWidth(13), overflow: 'hidden' },
});
