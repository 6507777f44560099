import { type PopUpQueueItem, sleep } from '@orlenta/lumetra';

import { isTabInFront } from '#/navigation/isTabInFront';

import { resolveService } from '../serviceLocator';

/** Longer than the moment between a sheet that closes and the screen that it opens. */
const TRANSITION_MS = 500;
const RETRY_DELAY_MS = 500;

const isTourOver = () => !resolveService('IWalkthroughTutorialService').getIsWalkthroughActive();

/**
 * Opens a pop-up that nobody asked for, unless it would interrupt what the user does in a form, a sheet or the tour. Then
 * the item is queued again, until a tab is in front. `open` returns whether it has opened.
 */
export async function openOverTab(
  item: PopUpQueueItem,
  open: () => boolean,
  isAllowed = isTourOver,
): Promise<boolean> {
  const canInterrupt = () => isTabInFront() && isAllowed();
  if (canInterrupt()) {
    await sleep(TRANSITION_MS);
    if (canInterrupt() && open()) return true;
  }
  setTimeout(() => resolveService('IPopUpQueue').pushItem(item), RETRY_DELAY_MS);
  return false;
}
