import type { ImageURISource } from 'react-native';

import type { EmojiPictureProps } from './EmojiPicture';

/**
 * The browser's own image fetches nothing before it comes near the screen, and a list scrolls past hundreds.
 * Decoded in time for the frame that first shows it, a picture seen before never blinks.
 */
export function EmojiPicture({ emoji, side }: EmojiPictureProps) {
  const { uri } = emoji as ImageURISource;
  return <img src={uri} width={side} height={side} alt="" loading="lazy" decoding="sync" draggable={false} />;
}
