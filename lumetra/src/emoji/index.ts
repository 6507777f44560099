export { LumetraEmojiIcon, type LumetraEmojiIconProps } from './LumetraEmojiIcon';
export { LumetraEmojis } from './LumetraEmojis';
