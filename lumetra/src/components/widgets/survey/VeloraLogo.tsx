import { Circle, Path, Svg } from 'react-native-svg';

/** The Velora logo: two leaves that form a V. */
export function VeloraLogo({ size }: { size: number }) {
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 48 48">
      <Circle cx={24} cy={24} r={24} fill="#FF6243" />
      <Path d="M24 37c-7.5-3.5-12-11-12-22 8.5 1.5 14 10 12 22Z" fill="#FFD8D1" />
      <Path d="M24 37c-3-12.5 2.5-22.5 13-25 1.5 11.5-4 20.5-13 25Z" fill="#FFFFFF" />
    </Svg>
  );
}
