import { View } from 'react-native';

import type { RemoteImageProps } from './types';

/** The browser's own element starts loading at once, also outside the viewport, and caches by itself. */
export function RemoteImage({ url, fit = 'contain', onLoadEnd, style }: RemoteImageProps) {
  return (
    <View style={style}>
      {!!url && (
        <img
          src={url}
          alt=""
          draggable={false}
          onLoad={onLoadEnd}
          onError={onLoadEnd}
          style={{ width: '100%', height: '100%', objectFit: fit }}
        />
      )}
    </View>
  );
}
