// Written by scripts/drawing/draw.ts.
import { ClipPath, Defs, G, Path } from 'react-native-svg';

import { createIllustration } from '../createIllustration';

export default createIllustration(375, 244, (id) => (
  <>
    <G clipPath={`url(#${id}a)`}>
      <Path fill="#5FC9F6" d="M0 0l375 0 0 244-375 0z" />
    </G>
    <Defs>
      <ClipPath id={`${id}a`}>
        <Path d="M0 0l375 0 0 244-375 0z" />
      </ClipPath>
    </Defs>
  </>
));
