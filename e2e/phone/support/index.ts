export { openLink } from '../fakes/react-native/Libraries/Linking/Linking';
export * from './actions';
export * from './app';
export * from './clock';
export { takeErrors } from './errors';
export { requestedUrls, serverUrl } from './network';
