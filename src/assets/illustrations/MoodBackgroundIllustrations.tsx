import { ClipPath, Defs, G, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';

import { createIllustration } from './createIllustration';

const SQUARE = 'M0 0h375v300H0z';
/** Corners that turn gradually into their circle, as the sheet's own do. */
const ROUNDED =
  'M0 19.2c0-6.72 0-10.08 1.308-12.647a12 12 0 0 1 5.245-5.245C9.12 0 12.48 0 19.2 0h336.6c6.72 0 10.08 0 12.647 1.308a12 12 0 0 1 5.245 5.245C375 9.12 375 12.48 375 19.2V300H0z';

const RAYS = 12;
const HALF_RAY = 8.14;
const RAY_LENGTH = 410;

const rays = Array.from({ length: RAYS }, (_, index) => {
  const end = (degrees: number) => {
    const angle = (degrees * Math.PI) / 180;
    return `${(187 + RAY_LENGTH * Math.sin(angle)).toFixed(1)} ${(150 - RAY_LENGTH * Math.cos(angle)).toFixed(1)}`;
  };
  const middle = (index * 360) / RAYS;
  return `M187 150L${end(middle - HALF_RAY)}L${end(middle + HALF_RAY)}z`;
}).join('');

/** A soft sunburst in a mood's pale colour, for the head of a sheet. */
function createMoodBackground(mood: string, tint: string, outline: string) {
  const [frame, wash, glow] = [`${mood}Frame`, `${mood}Wash`, `${mood}Glow`];
  return createIllustration(
    375,
    300,
    <>
      <Defs>
        <ClipPath id={frame}>
          <Path d={outline} />
        </ClipPath>
        <LinearGradient id={wash} x1="187" y1="0" x2="186.999" y2="223.949" gradientUnits="userSpaceOnUse">
          <Stop offset="0" stopColor={tint} />
          <Stop offset="0.375" stopColor={tint} stopOpacity="0.86" />
          <Stop offset="1" stopColor={tint} stopOpacity="0" />
        </LinearGradient>
        <RadialGradient
          id={glow}
          cx="0"
          cy="0"
          r="1"
          gradientUnits="userSpaceOnUse"
          gradientTransform="matrix(0 -153 356.823 0 187 154.5)"
        >
          <Stop offset="0" stopColor="#fff" stopOpacity="0" />
          <Stop offset="1" stopColor="#fff" stopOpacity="0.7" />
        </RadialGradient>
      </Defs>
      <G clipPath={`url(#${frame})`}>
        <Path d={outline} fill={`url(#${wash})`} />
        <Path d={rays} fill={`url(#${glow})`} />
      </G>
    </>,
  );
}

export const GreatBackground = createMoodBackground('great', '#EEF9E5', ROUNDED);
export const GoodBackground = createMoodBackground('good', '#FFF9E5', SQUARE);
export const OkayBackground = createMoodBackground('okay', '#E8F7FE', SQUARE);
export const NotGreatBackground = createMoodBackground('notGreat', '#FAF2FF', ROUNDED);
export const BadBackground = createMoodBackground('bad', '#FFEDED', SQUARE);
