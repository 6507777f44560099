// Written by scripts/drawing/draw.ts.
import { ClipPath, Defs, G, Path } from 'react-native-svg';

import { createIllustration } from '../createIllustration';

export default createIllustration(375, 376, (id) => (
  <>
    <G clipPath={`url(#${id}a)`}>
      <Path
        fill="#E9E9FA"
        d="M187.5-223c165.1 0 299 133.9 299 299 0 165.1-133.9 299-299 299-165.1 0-299-133.9-299-299 0-165.1 133.9-299 299-299z"
      />
    </G>
    <Defs>
      <ClipPath id={`${id}a`}>
        <Path d="M0 0l375 0 0 376-375 0z" />
      </ClipPath>
    </Defs>
  </>
));
