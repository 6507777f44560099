import { StyleSheet, View } from 'react-native';

import PaperBackground from '#/assets/illustrations/PaperBackground';
import { mirroredInRtl } from '#/components/mirroredInRtl';

/** Fills its parent with a sheet of note paper, whose holes are at the start edge. */
export const Paper = () => (
  <View aria-hidden style={[StyleSheet.absoluteFill, mirroredInRtl]}>
    <PaperBackground width="100%" height="100%" preserveAspectRatio="none" />
  </View>
);
