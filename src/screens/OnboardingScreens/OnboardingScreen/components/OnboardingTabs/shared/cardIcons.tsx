import { scaleWidth } from '@orlenta/lumetra';
import { Circle, Path, Svg } from 'react-native-svg';

const LINE = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** The check of the first habit's card. */
export const CompletedIcon = () => (
  <Svg width={scaleWidth(20)} height={scaleWidth(20)} viewBox="0 0 20 20">
    <Circle cx={10} cy={10} r={10} fill="#FFFFFF" />
    <Path {...LINE} d="M6 10.2l2.8 2.8 5.2-5.6" stroke="#242E42" strokeWidth={2} />
  </Svg>
);

/** The check of a day that is done. */
export const OnboardingWeeklyScheduleCompletedIcon = () => (
  <Svg width={scaleWidth(33)} height={scaleWidth(33)} viewBox="0 0 33 33">
    <Circle cx={16.5} cy={16.5} r={16} fill="#DEF5CC" />
    <Path {...LINE} d="M10.5 17l4.2 4.2 8-8.6" stroke="#58CC02" strokeWidth={3} />
  </Svg>
);

/** The dash emoji as a drawing: not every device has a font for it. */
export const PuffIcon = () => (
  <Svg width={scaleWidth(28)} height={scaleWidth(28)} viewBox="0 0 28 28">
    <Path d="M10 14l3-5a4.5 4.5 0 0 1 8.6-.5 5.6 5.6 0 0 1 0 11A4.5 4.5 0 0 1 13 19z" fill="#FFFFFF" />
    <Path {...LINE} d="M4 8.5l5 1M1.5 14h6M4 19.5l5-1" stroke="#FFFFFF" strokeWidth={2} />
  </Svg>
);
