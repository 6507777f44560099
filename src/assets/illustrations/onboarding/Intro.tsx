// Written by scripts/drawing/draw.ts.
import { Path } from 'react-native-svg';

import { createIllustration } from '../createIllustration';

export default createIllustration(
  261,
  219,
  <>
    <Path
      fill="#E9E9FA"
      d="M130 10c55.2 0 100 44.8 100 100 0 55.2-44.8 100-100 100-55.2 0-100-44.8-100-100 0-55.2 44.8-100 100-100z"
    />
  </>,
);
