import { Image, type ImageProps } from '@orlenta/platform';

/** A square decorative picture from the app's assets. */
export const Picture = ({ source, size }: { source: ImageProps['source']; size: number }) => (
  <Image
    source={source}
    contentFit="contain"
    accessible={false}
    accessibilityLabel=""
    style={{ width: size, height: size }}
  />
);
