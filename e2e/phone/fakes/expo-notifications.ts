let status = 'undetermined';

export const IosAuthorizationStatus = { PROVISIONAL: 3 };

export const getPermissionsAsync = async () => ({ status, canAskAgain: true });

export function requestPermissionsAsync() {
  status = 'granted';
  return getPermissionsAsync();
}
