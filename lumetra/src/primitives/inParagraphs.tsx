import type { ReactNode } from 'react';
import { Platform, Text, type TextStyle } from 'react-native';

/** React Native's types don't know the styles of browsers. */
const BLOCK = { display: 'block' } as unknown as TextStyle;

/**
 * Draws a text, in browsers each paragraph of a centred one as a block of its own: Chromium balances lines only where a
 * text has no line breaks.
 */
export function inParagraphs(
  text: string,
  isCentred: boolean,
  draw: (paragraph: string) => ReactNode,
): ReactNode {
  // Some translations have a blank after a line break, which would move the line off its edge or centre.
  const aligned = text.replace(/\n (?=\S)/g, '\n');
  const paragraphs = (Platform.OS === 'web' && isCentred && aligned.match(/.*\n|.+/g)) || [aligned];
  if (paragraphs.length === 1) return draw(aligned);
  return paragraphs.map((paragraph, index) => (
    <Text key={index} style={BLOCK}>
      {draw(paragraph)}
    </Text>
  ));
}
