import { hasPendingChanges, sleep } from '@orlenta/lumetra';
import { canRestart, restartApp } from '@orlenta/platform';

import { isTabInFront } from '#/navigation/isTabInFront';

const CHECK_INTERVAL_MS = 500;

/**
 * Restarts the app once a tab is in front and no change is on its way, so that nothing is lost that the user has typed or
 * ticked. Returns a way to cancel that.
 *
 * @param isAllowed asked at each check, for a restart that can wait longer
 */
export function restartOverTab(isAllowed = () => true): () => void {
  let isCancelled = false;
  const canInterrupt = () => !isCancelled && isTabInFront() && !hasPendingChanges() && isAllowed();
  const restart = async () => {
    while (!isCancelled) {
      await sleep(CHECK_INTERVAL_MS);
      if (!canInterrupt() || !(await canRestart())) continue;
      // A sticker is sent a moment after its sheet has closed.
      await sleep(CHECK_INTERVAL_MS);
      if (canInterrupt()) return restartApp();
    }
  };
  void restart();
  return () => {
    isCancelled = true;
  };
}
