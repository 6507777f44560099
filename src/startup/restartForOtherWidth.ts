import { onOtherWindowWidth, restartApp } from '@orlenta/platform';

import { afterFirstScreen } from '#/utilities/afterFirstScreen';

/**
 * All lengths are computed when the JavaScript is loaded, so another window width needs it loaded again. Only until the
 * splash has closed: later, a restart would lose what the user has typed.
 */
export function restartForOtherWidth(): () => void {
  const unsubscribe = onOtherWindowWidth(restartApp);
  void afterFirstScreen().then(unsubscribe);
  return unsubscribe;
}
