declare module '*.webp' {
  const picture: import('react-native').ImageSourcePropType;
  export default picture;
}
