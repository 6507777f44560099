import type { View } from 'react-native';

import { elementOf } from '../viewElement';

/** The width that social apps show without scaling up. */
const IMAGE_WIDTH_PX = 1080;
const RESOURCE_TIMEOUT_MS = 10_000;

/** The browser itself draws the view, so Arabic text, emoji and `object-fit` look as they do on the screen. */
export async function captureView(view: View): Promise<string> {
  const element = elementOf(view);
  const { domToPng } = await import('modern-screenshot');
  return domToPng(element, { scale: IMAGE_WIDTH_PX / element.offsetWidth, timeout: RESOURCE_TIMEOUT_MS });
}
