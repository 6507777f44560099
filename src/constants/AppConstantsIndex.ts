export { ErrorNames } from './errorNames';
export { NavigationStack, PortalHostNames, type NavigationStackName } from './navigation';
export {
  IS_ANDROID,
  IS_ANDROID13_OR_HIGHER,
  IS_IOS,
  IS_LOWER_THAN_ANDROID_13,
  IS_RTL,
  IS_SMALL_SCREEN,
} from './platformFlags';
export { PubSubToken } from './pubSubToken';
export { Screens, type ScreenName } from './screens';
export { APIFail500SimulatorResponseData } from './simulatedServerFailure';
