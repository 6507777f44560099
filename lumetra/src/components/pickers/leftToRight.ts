import { Platform, type ViewProps, type ViewStyle } from 'react-native';

/** Numbers and scales run from left to right in every language. */
export const LEFT_TO_RIGHT_STYLE = (
  Platform.OS === 'web' ? { writingDirection: 'ltr' } : { direction: 'ltr' }
) as ViewStyle;

/**
 * In a browser `start` and `end` follow this prop instead of the style. Every render of a view that has it also
 * renders all views inside, so it does not belong on anything that renders while scrolling.
 */
export const LEFT_TO_RIGHT_PROPS = { dir: 'ltr' } as ViewProps;
