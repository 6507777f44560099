export { amplitude } from './amplitude';
export { type EventParameters, setChannelsEnabled } from './Channel';
export { facebookAppEvents } from './facebookAppEvents';
export { firebaseAnalytics } from './firebaseAnalytics';
