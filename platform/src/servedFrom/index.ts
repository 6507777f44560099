import Constants from 'expo-constants';

const { hostUri, extra } = Constants.expoConfig ?? {};
const developmentServer = hostUri && `http://${hostUri.replace(/:\d+$/, '')}:${extra?.developmentPort}`;

/** The address of the back end: the build's setting, else the machine that serves a development build's code. */
export const servedFrom: string = extra?.serverUrl || developmentServer || '';
