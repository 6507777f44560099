import type { TextStyle } from 'react-native';

const LOGICAL = { left: 'start', right: 'end' } as Record<string, string | undefined>;

export const toReadingDirection = (textAlign: TextStyle['textAlign']): TextStyle['textAlign'] =>
  (LOGICAL[textAlign ?? ''] ?? textAlign) as TextStyle['textAlign'];

/** Lines are aligned to their own start edge. Aligned to the other edge, a clamped text has its ellipsis clipped. */
export const OWN_DIRECTION = {
  writingDirection: undefined,
  unicodeBidi: 'plaintext',
  // react-native-web would replace "start" with the app's start edge.
  textAlign: 'initial',
} as unknown as TextStyle;
