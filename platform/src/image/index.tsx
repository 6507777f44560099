import { Image as ExpoImage, type ImageProps } from 'expo-image';

import { useDownloadAttempts } from '../downloads';

export type { ImageProps } from 'expo-image';

/** The image of `expo-image`, which stays empty after a failed download. This one tries again once the network is back. */
export function Image({ onError, ...props }: ImageProps) {
  const [attempt, reportFailure] = useDownloadAttempts();
  return (
    <ExpoImage
      key={attempt}
      {...props}
      onError={(event) => {
        reportFailure();
        onError?.(event);
      }}
    />
  );
}
