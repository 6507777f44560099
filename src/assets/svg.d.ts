declare module '*.svg' {
  const picture: import('expo-image').ImageSource | number;
  export default picture;
}
