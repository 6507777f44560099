import { LumetraModalService } from '@orlenta/lumetra';

import { PubSubToken, Screens } from '#/constants/AppConstantsIndex';
import { getCurrentRouteName, navigate } from '#/navigation/NavigationFunctions';

import type { BadgeItem } from '../achievements/BadgeItem';
import { resolveService } from '../serviceLocator';
import { TopicPopUpItem } from './TopicPopUpItem';

interface BadgeOwner {
  /** The user who earned the badges has signed out. */
  isStale?: () => boolean;
  /** The badges can't be shown now; the owner queues them again later. */
  onPostponed?: () => void;
}

/** Opens the pages of newly earned badges. */
export class AchievementsPopUpItem extends TopicPopUpItem {
  readonly priority = 2;
  protected readonly endTopic = PubSubToken.BADGE_EARNED_SCREEN_UNMOUNTED;
  private readonly walkthrough = resolveService('IWalkthroughTutorialService');

  constructor(
    private readonly badgeData: BadgeItem[],
    private readonly owner: BadgeOwner = {},
  ) {
    super();
  }

  async show(): Promise<boolean> {
    if (this.owner.isStale?.()) return false;
    // A page that nobody asked for must not interrupt what the user does in a sheet, nor open beneath it.
    const isBlocked = this.walkthrough.getIsWalkthroughActive() || LumetraModalService.isModalOpen();
    const isShown = !isBlocked && this.open();
    if (!isShown) this.owner.onPostponed?.();
    return isShown;
  }

  /** False under the maintenance screen, for example. The queue must not wait for a screen that never opened. */
  private open(): boolean {
    navigate(Screens.BADGE_EARNED, { badgeData: this.badgeData });
    return getCurrentRouteName() === Screens.BADGE_EARNED;
  }
}
