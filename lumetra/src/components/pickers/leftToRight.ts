import { Platform, type ViewProps, type ViewStyle } from 'react-native';

/** Numbers and scales run from left to right in every language. Browsers need the prop, phones the style. */
export const LEFT_TO_RIGHT_PROPS = { dir: 'ltr' } as ViewProps;
export const LEFT_TO_RIGHT_STYLE: ViewStyle = Platform.OS === 'web' ? {} : { direction: 'ltr' };
