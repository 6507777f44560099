import { scaleWidth } from '@orlenta/lumetra';
import { useId } from 'react';
import { Defs, Path, RadialGradient, Stop, Svg, type SvgProps } from 'react-native-svg';

const [CENTER_X, CENTER_Y] = [187, 265];
const RAY_COUNT = 12;
const RAY_LENGTH = 500;

const rayEnd = (turns: number) =>
  `${Math.round(CENTER_X + RAY_LENGTH * Math.sin(turns * 2 * Math.PI))} ${Math.round(CENTER_Y - RAY_LENGTH * Math.cos(turns * 2 * Math.PI))}`;

const RAYS = Array.from(
  { length: RAY_COUNT },
  (_, index) =>
    `M${CENTER_X} ${CENTER_Y}L${rayEnd((index - 0.2) / RAY_COUNT)}L${rayEnd((index + 0.2) / RAY_COUNT)}Z`,
).join('');

/** Rays of light behind an earned badge. */
export function BadgeEarnedLight(props: SvgProps) {
  const id = useId();
  return (
    <Svg aria-hidden viewBox="0 0 375 671" width={scaleWidth(375)} height={scaleWidth(671)} {...props}>
      <Defs>
        <RadialGradient
          id={id}
          gradientUnits="userSpaceOnUse"
          cx={0}
          cy={0}
          r={1}
          gradientTransform={`translate(${CENTER_X} ${CENTER_Y}) scale(433.047 268)`}
        >
          <Stop offset={0} stopColor="white" stopOpacity={0.7} />
          <Stop offset={1} stopColor="white" stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Path d={RAYS} fill={`url(#${id})`} />
    </Svg>
  );
}
