/** What a text needs beside `onPress` to be a control for everybody. */
export const pressableText = (_onPress: (event: never) => void): object => ({ accessibilityRole: 'link' });
