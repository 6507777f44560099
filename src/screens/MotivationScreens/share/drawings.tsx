import { Circle, Defs, G, Path, RadialGradient, Rect, Stop } from 'react-native-svg';

import { createIllustration } from '#/assets/illustrations/createIllustration';

const WHITE = '#FFFFFF';

const disc = (fill: string, ringWidth = 1.5) => (
  <>
    <Circle cx={28} cy={28} r={28} fill={fill} />
    <Circle
      cx={28}
      cy={28}
      r={28 - ringWidth / 2}
      stroke={WHITE}
      strokeOpacity={0.5}
      strokeWidth={ringWidth}
    />
  </>
);

export const SvgInstagram = createIllustration(56, 56, (id) => (
  <>
    <Defs>
      <RadialGradient id={id} cx={14} cy={58} r={68} gradientUnits="userSpaceOnUse">
        {['#FFD56B', '#FA7E2E', '#DD2A7B', '#9A34B8', '#4F5BD5'].map((color, index) => (
          <Stop key={color} offset={index / 4} stopColor={color} />
        ))}
      </RadialGradient>
    </Defs>
    {disc(`url(#${id})`)}
    <Rect x={15.5} y={15.5} width={25} height={25} rx={7.5} stroke={WHITE} strokeWidth={2.6} />
    <Circle cx={28} cy={28} r={6} stroke={WHITE} strokeWidth={2.6} />
    <Circle cx={35.2} cy={20.8} r={1.6} fill={WHITE} />
  </>
));

export const SvgFacebook = createIllustration(
  56,
  56,
  <>
    {disc('#1877F2')}
    <Path d="M27.5 43V22q0-6 6-6h2.5M20 27.5h15" stroke={WHITE} strokeWidth={5.4} />
  </>,
);

const note = (color: string, shift: number) => (
  <Path
    d="M26 26.5a6.5 6.5 0 1 0 5.5 6.5V14.5m0 0q.5 8 9 8"
    transform={`translate(${shift - 1} ${shift})`}
    stroke={color}
    strokeWidth={4.4}
  />
);

export const SvgTikTok = createIllustration(
  56,
  56,
  <>
    {disc('#000000')}
    {note('#FE2C55', 1.2)}
    {note('#25F4EE', -1.2)}
    {note(WHITE, 0)}
  </>,
);

export const SvgOthers = createIllustration(
  56,
  56,
  <>
    {disc('#E6EBF0', 1.75)}
    {[18, 28, 38].map((x) => (
      <Circle key={x} cx={x} cy={28} r={3} fill="#2B3340" />
    ))}
  </>,
);

export const SvgOrlentaText = createIllustration(
  51,
  14,
  <G transform="translate(0 2) scale(.38)" stroke="#21106F" strokeWidth={4.8} strokeLinecap="round">
    <Circle cx={13} cy={13} r={10.6} />
    <Circle cx={124.2} cy={16.7} r={6.9} />
    <Path
      strokeLinejoin="round"
      d="M32.5 9.8v13.8m0-7c0-4.5 2.7-6.8 6.8-6.8M47.5 2.4v21.2M57 16.7h13.8a6.9 6.9 0 1 0-3.3 5.9M80.2 9.8v13.8m0-7a6.6 6.6 0 0 1 13.2 0v7M104.2 3.8v15.2c0 3 1.6 4.6 4.6 4.6M100 9.8h8.5M131.5 9.8v13.8"
    />
  </G>,
);
