import { isRightToLeft } from '@orlenta/platform';
import type { TextStyle } from 'react-native';

const LOGICAL = { left: 'start', right: 'end' } as Record<string, string | undefined>;

export const toReadingDirection = (textAlign: TextStyle['textAlign']): TextStyle['textAlign'] =>
  (LOGICAL[textAlign ?? ''] ?? textAlign) as TextStyle['textAlign'];

export const OWN_DIRECTION = {
  // Without a fixed direction the element's `dir="auto"` applies, which also places the ellipsis.
  writingDirection: undefined,
  unicodeBidi: 'plaintext',
  textAlign: isRightToLeft ? 'right' : 'left',
} as TextStyle;
