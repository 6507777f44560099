import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Path, Svg } from 'react-native-svg';

import { LumetraText } from '../../../primitives';
import { scaleWidth } from '../../../scaling';
import { TOOLTIP_HEIGHT, TOOLTIP_WIDTH } from './constants';

interface TooltipProps {
  visible: boolean;
  title: string;
  x: number;
  y: number;
  minTooltipX?: number;
}

const BUBBLE =
  'M4 0h44a4 4 0 0 1 4 4v16a4 4 0 0 1-4 4H30.504L25.5 30l-5.004-6H4a4 4 0 0 1-4-4V4a4 4 0 0 1 4-4Z';
const FADE = { transitionProperty: 'opacity', transitionDuration: 200 } as const;

/** The weight over a point. It stays mounted, so that it can fade out. */
export function Tooltip({ visible, title, x, y, minTooltipX = 0 }: TooltipProps) {
  return (
    <Animated.View
      aria-hidden
      testID="weightTooltip"
      style={[styles.tooltip, FADE, { start: Math.max(x, minTooltipX), top: y, opacity: visible ? 1 : 0 }]}
    >
      <Svg width={TOOLTIP_WIDTH} height={TOOLTIP_HEIGHT} viewBox="0 0 52 30">
        <Path d={BUBBLE} fill="#FFD8D1" />
      </Svg>
      <View style={styles.title}>
        <LumetraText
          variant="footnote2Regular"
          alignSelf="stretch"
          textAlign="center"
          numberOfLines={1}
          adjustsFontSizeToFit
        >
          {title}
        </LumetraText>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tooltip: { position: 'absolute', pointerEvents: 'none' },
  title: { ...StyleSheet.absoluteFill, top: scaleWidth(4) },
});
