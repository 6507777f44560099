// Replaces a module of the stack navigator that imports all of `react-native` for this one export.
export { InteractionManager } from 'react-native';
