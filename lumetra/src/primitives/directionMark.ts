const LEFT_TO_RIGHT_MARK = '\u200E';
const RIGHT_TO_LEFT_MARK = '\u200F';

/** Android infers a line's direction from its first letter, so each line is prefixed with a direction mark. */
export function markDirection(text: string, isRightToLeft: boolean): string {
  const mark = isRightToLeft ? RIGHT_TO_LEFT_MARK : LEFT_TO_RIGHT_MARK;
  return mark + text.replaceAll('\n', `\n${mark}`);
}
