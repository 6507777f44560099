import { Path, Rect, Svg } from 'react-native-svg';

import { scaleWidth } from '../../scaling';

const box = { width: scaleWidth(24), height: scaleWidth(24), viewBox: '0 0 24 24', fill: 'none' };

const AppleHealth = () => (
  <Svg aria-hidden {...box}>
    <Rect x={0.5} y={0.5} width={23} height={23} rx={5.5} fill="#FFFFFF" stroke="#DDE1E6" />
    <Path
      d="M12 18c-4-2.6-6-5-6-7.6a3.2 3.2 0 0 1 6-1.5 3.2 3.2 0 0 1 6 1.5c0 2.6-2 5-6 7.6Z"
      fill="#FF3B5C"
    />
  </Svg>
);

const GoogleHealthConnect = () => (
  <Svg aria-hidden {...box}>
    <Rect width={24} height={24} rx={12} fill="#E3EEFF" />
    <Path
      d="M5 12.5h3.5l2-5 3 9 2-4H19"
      stroke="#2F6FE4"
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/** The pictures of the two health stores. */
export const healthKitImage = { appleHealth: AppleHealth, googleHealthConnect: GoogleHealthConnect };
