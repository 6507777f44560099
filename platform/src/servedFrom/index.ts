import Constants from 'expo-constants';
import { NativeModules } from 'react-native';

const { serverUrl, developmentPort } = Constants.expoConfig?.extra ?? {};

/** A development build loads its code from the developer's machine, where the back end runs too. */
function developmentServer(): string {
  const scriptUrl: string | undefined = NativeModules.SourceCode?.getConstants().scriptURL;
  const machine = scriptUrl?.match(/^http:\/\/[^/]+(?=:\d+\/)/)?.[0];
  return machine ? `${machine}:${developmentPort}` : '';
}

/** The address of the back end. `native/features/server.js` passes it in. */
export const servedFrom: string = serverUrl || developmentServer();
