import { useId } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';

interface VerticalGradientProps {
  /** From top to bottom, each colour with its offset from 0 to 1. The opacity replaces that of the colour. */
  stops: readonly (readonly [offset: number, color: string, opacity?: number])[];
  /** Overrides the default position, which fills the parent. */
  style?: StyleProp<ViewStyle>;
}

/** On phones a stop ignores the alpha of its colour, so the alpha is passed as its opacity. */
function splitAlpha(color: string) {
  const [, channels, alpha] = /^rgba\((.+),([^,]+)\)$/.exec(color) ?? [];
  return channels ? { stopColor: `rgb(${channels})`, stopOpacity: Number(alpha) } : { stopColor: color };
}

/** A vertical gradient that ignores touches. */
export function VerticalGradient({ stops, style = StyleSheet.absoluteFill }: VerticalGradientProps) {
  const id = useId();
  return (
    <Svg width="100%" height="100%" style={[styles.untouchable, style]}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          {stops.map(([offset, color, opacity]) => (
            <Stop
              key={offset}
              offset={offset}
              {...splitAlpha(color)}
              {...(opacity !== undefined && { stopOpacity: opacity })}
            />
          ))}
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
