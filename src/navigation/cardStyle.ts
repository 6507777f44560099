import type { ViewStyle } from 'react-native';

/** A card fills the phone, never more: without this the library lets the page itself scroll in a browser. */
export const cardStyle = (backgroundColor: string): ViewStyle => ({
  flex: 1,
  minHeight: 0,
  overflow: 'hidden',
  backgroundColor,
});
