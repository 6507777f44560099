import { useId } from 'react';
import { StyleSheet, type ColorValue } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';

export interface GradientFillProps {
  /** From the top left corner to the bottom right one, evenly spread. */
  colors: readonly ColorValue[];
}

/** Fills its parent, which must clip it. */
export function GradientFill({ colors }: GradientFillProps) {
  const id = useId();
  return (
    <Svg aria-hidden width="100%" height="100%" style={styles.fill}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          {colors.map((color, index) => (
            <Stop key={index} offset={index / Math.max(colors.length - 1, 1)} stopColor={color} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

const styles = StyleSheet.create({ fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
