import { reloadAppAsync } from 'expo';

import { keepFollowedLinks } from '../links/followedLinks';

/** Reloads the app's JavaScript. */
export function restartApp(): void {
  keepFollowedLinks();
  void reloadAppAsync();
}
