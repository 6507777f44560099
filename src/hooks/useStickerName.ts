import { useLocalization } from '@orlenta/lumetra';

import type { StickerType } from '#/services/habits/records';

/** The screen-reader name of a sticker, in the current language; empty for a missing or unknown one. */
export function useStickerName(): (sticker: string | null) => string {
  const { localize } = useLocalization();
  return (sticker) => localize(`sticker_${sticker as StickerType}`);
}
