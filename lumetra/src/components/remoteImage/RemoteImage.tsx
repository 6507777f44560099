import { Image } from '@orlenta/platform';

import type { RemoteImageProps } from './types';

/** A decorative picture from the network, cached on the device. */
export function RemoteImage({ url, fit = 'contain', onLoadEnd, style }: RemoteImageProps) {
  return (
    <Image
      accessibilityLabel=""
      source={url}
      contentFit={fit}
      onLoadEnd={onLoadEnd}
      accessible={false}
      style={style}
    />
  );
}
