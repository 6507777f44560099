import type { TextStyle } from 'react-native';

export type FontFace = <Style extends Pick<TextStyle, 'fontWeight' | 'fontStyle'> & { fontFamily: string }>(
  style: Style,
) => Style;
