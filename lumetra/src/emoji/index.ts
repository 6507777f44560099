export { LumetraEmojiIcon, type LumetraEmojiIconProps } from './LumetraEmojiIcon';
export { LumetraEmojis, type LumetraEmoji } from './LumetraEmojis';
export { useEmojiName } from './useEmojiName';
