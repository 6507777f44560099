let status = 'undetermined';

/** The user changes the permission in the system's settings. */
export const setPermission = (newStatus: 'granted' | 'denied') => void (status = newStatus);

export const IosAuthorizationStatus = { PROVISIONAL: 3 };

export const getPermissionsAsync = async () => ({ status, canAskAgain: status !== 'denied' });

export function requestPermissionsAsync() {
  status = 'granted';
  return getPermissionsAsync();
}
