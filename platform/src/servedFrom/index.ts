import Constants from 'expo-constants';

/** A development build talks to the machine that serves its code; a released one has its hosts as settings. */
export const servedFrom: string = Constants.expoConfig?.hostUri
  ? `http://${Constants.expoConfig.hostUri.split(':')[0]}:4300`
  : '';
