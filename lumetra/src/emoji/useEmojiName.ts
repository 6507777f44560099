import type { LocalizationKey } from '../localization';
import { useLocalization } from '../provider/LocalizationProvider';

/** The screen-reader name for a key of `LumetraEmojis`, in the current language; empty for an unknown key. */
export function useEmojiName(): (emojiKey: string) => string {
  const { localize } = useLocalization();
  return (emojiKey) => localize(`emoji_${emojiKey}` as LocalizationKey);
}
