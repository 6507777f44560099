export const nativeApplicationVersion = '1.0.0';
