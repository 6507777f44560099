import { scaleWidth, SCREEN_WIDTH } from '@orlenta/lumetra';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import type { SvgProps } from 'react-native-svg';

/** The large picture at the top of an information page. */
export const PageHead = ({ Illustration }: { Illustration: ComponentType<SvgProps> }) => (
  <View aria-hidden>
    <Illustration width={SCREEN_WIDTH} height={scaleWidth(376)} preserveAspectRatio="xMidYMin slice" />
  </View>
);
