import { LumetraPubSub } from '@orlenta/lumetra';

import { loadTour } from '#/components/WalkthroughTutorial/loadTour';
import { PubSubToken, Screens } from '#/constants/AppConstantsIndex';
import { WalkthroughTutorialStartPubsubData } from '#/messages';
import { getCurrentRouteName } from '#/navigation/NavigationFunctions';

import { resolveService } from '../serviceLocator';
import { openOverTab } from './openOverTab';
import { TopicPopUpItem } from './TopicPopUpItem';

/** Starts the first-run tour. */
export class WalkthroughTutorialPopUpItem extends TopicPopUpItem {
  readonly priority = 3;
  protected readonly endTopic = PubSubToken.WALKTHROUGH_TUTORIAL_FINISHED;
  private readonly walkthrough = resolveService('IWalkthroughTutorialService');

  async show(): Promise<boolean> {
    // Today offers the tour again whenever it is back in front.
    if (!this.isDueOnToday()) return false;
    // During a download after the start, the user could open a sheet, which the tour would then cover.
    await loadTour().catch(() => {});
    return openOverTab(
      this,
      () => this.start(),
      () => this.isDueOnToday(),
    );
  }

  private isDueOnToday(): boolean {
    return getCurrentRouteName() === Screens.TODAY && this.walkthrough.shouldSeeWalkthrough();
  }

  private start(): boolean {
    LumetraPubSub.publish(new WalkthroughTutorialStartPubsubData());
    return true;
  }
}
