export { default as AddHabitButtonIllustration } from './AddHabitButtonIllustration';
export { default as AddReflectionButtonIllustration } from './AddReflectionButtonIllustration';
export { default as AddReflectionDisableButtonIllustration } from './AddReflectionDisableButtonIllustration';
export { default as HandWriteIllustration } from './HandWriteIllustration';
export { default as IcAndroidColor } from './IcAndroidColor';
export { default as InternetConnectionErrorIllustration } from './InternetConnectionErrorIllustration';
export * from './MoodBackgroundIllustrations';
