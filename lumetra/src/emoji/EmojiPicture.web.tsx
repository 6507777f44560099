import type { ImageURISource } from 'react-native';

import type { EmojiPictureProps } from './EmojiPicture';

/**
 * A lazy `img` is not fetched until it nears the viewport, which matters in lists of hundreds. Synchronous decoding
 * keeps a cached image from flashing.
 */
export function EmojiPicture({ emoji, side }: EmojiPictureProps) {
  const { uri } = emoji as ImageURISource;
  return <img src={uri} width={side} height={side} alt="" loading="lazy" decoding="sync" draggable={false} />;
}
