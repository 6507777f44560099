import { useDownloadAttempts } from '@orlenta/platform';
import { type ComponentType, useEffect, useState } from 'react';
import { Rect, type SvgProps } from 'react-native-svg';

import { createIllustration } from './createIllustration';

interface PictureModule {
  default: ComponentType<SvgProps>;
}

/**
 * A picture that is downloaded when it is first shown, or earlier with `preload`.
 * Until then it renders a placeholder of the same size, filled with `backgroundColor`.
 * After a failed download the placeholder stays until the network is back or the picture is mounted again. `React.lazy`
 * would not try again.
 */
export function lazyIllustration(
  width: number,
  height: number,
  load: () => Promise<PictureModule>,
  backgroundColor?: string,
) {
  const cache: PictureModule = {
    default: createIllustration(
      width,
      height,
      backgroundColor && <Rect width={width} height={height} fill={backgroundColor} />,
    ),
  };
  const download = () => load().then((module) => Object.assign(cache, { default: module.default }));

  function LazyIllustration(props: SvgProps) {
    const [Picture, setPicture] = useState(() => cache.default);
    const [attempt, reportFailure] = useDownloadAttempts();
    useEffect(() => {
      download().then((module) => setPicture(() => module.default), reportFailure);
    }, [attempt, reportFailure]);
    return <Picture {...props} />;
  }

  return Object.assign(LazyIllustration, { preload: download });
}
