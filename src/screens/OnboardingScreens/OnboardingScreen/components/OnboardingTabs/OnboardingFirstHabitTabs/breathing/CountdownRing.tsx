import { scaleWidth } from '@orlenta/lumetra';
import Animated, { type DerivedValue, useAnimatedProps } from 'react-native-reanimated';
import { Circle, Svg, type SvgProps } from 'react-native-svg';

import { useTypedLumetraTheme } from '#/hooks';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

interface CountdownRingProps extends SvgProps {
  /** 1 is an empty ring, 0 a full one. */
  progress: DerivedValue<number>;
  radius?: number;
  strokeWidth?: number;
}

/** Fills clockwise from its rightmost point. */
export function CountdownRing({
  progress,
  radius = 110,
  strokeWidth = 10,
  strokeLinecap = 'round',
  color,
  ...surface
}: CountdownRingProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const circumference = 2 * Math.PI * radius;
  const side = 2 * radius + strokeWidth;
  const animatedProps = useAnimatedProps(() => ({ strokeDashoffset: circumference * progress.get() }));
  return (
    <Svg
      width={scaleWidth(side)}
      height={scaleWidth(side)}
      viewBox={`${-side / 2} ${-side / 2} ${side} ${side}`}
      {...surface}
    >
      <AnimatedCircle
        r={radius}
        fill="none"
        stroke={color ?? themeValueProvider.getColor('habitBlue100')}
        strokeWidth={strokeWidth}
        strokeLinecap={strokeLinecap}
        strokeDasharray={circumference}
        animatedProps={animatedProps}
      />
    </Svg>
  );
}
