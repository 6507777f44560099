const LEFT_TO_RIGHT_MARK = '\u200E';
const RIGHT_TO_LEFT_MARK = '\u200F';

/** Android reads a line's direction off its first letter; a mark before each line says it instead. */
export function markDirection(text: string, isRightToLeft: boolean): string {
  const mark = isRightToLeft ? RIGHT_TO_LEFT_MARK : LEFT_TO_RIGHT_MARK;
  return mark + text.replaceAll('\n', `\n${mark}`);
}
