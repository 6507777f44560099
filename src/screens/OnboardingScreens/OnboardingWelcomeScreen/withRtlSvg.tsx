import type { ComponentType } from 'react';
import { View } from 'react-native';
import type { SvgProps } from 'react-native-svg';

import { mirroredInRtl } from '#/components/mirroredInRtl';

/** Mirrors a drawing in right-to-left layouts. The wrapping view also keeps browsers from shrinking it in a row. */
export function withRtlSvg(Drawing: ComponentType<SvgProps>) {
  return function RtlSvg(props: SvgProps) {
    return (
      <View style={mirroredInRtl}>
        <Drawing {...props} />
      </View>
    );
  };
}
