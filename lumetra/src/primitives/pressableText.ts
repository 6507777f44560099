/** The accessibility props of a text with `onPress`. */
export const pressableText = (_onPress: (event: never) => void): object => ({ accessibilityRole: 'link' });
