// Written by scripts/drawing/draw.ts.
import { ClipPath, Defs, G, Path } from 'react-native-svg';

import { createIllustration } from '../createIllustration';

export default createIllustration(375, 72, (id) => (
  <>
    <G clipPath={`url(#${id}a)`}>
      <Path fill="#BCEB9A" d="M0 0l375 0 0 72-375 0z" />
    </G>
    <Defs>
      <ClipPath id={`${id}a`}>
        <Path d="M0 0l375 0 0 72-375 0z" />
      </ClipPath>
    </Defs>
  </>
));
