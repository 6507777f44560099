import type { ViewStyle } from 'react-native';

/** Limits a card to the window's height; in a browser React Navigation would otherwise let the page scroll. */
export const cardStyle = (backgroundColor: string): ViewStyle => ({
  flex: 1,
  minHeight: 0,
  overflow: 'hidden',
  backgroundColor,
});
