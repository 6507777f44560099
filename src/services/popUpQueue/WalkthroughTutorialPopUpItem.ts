import { LumetraPubSub } from '@orlenta/lumetra';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import { WalkthroughTutorialStartPubsubData } from '#/messages';

import { findWalkthroughService } from './findWalkthroughService';
import { TopicPopUpItem } from './TopicPopUpItem';

/** Starts the first-run tour. */
export class WalkthroughTutorialPopUpItem extends TopicPopUpItem {
  readonly priority = 3;
  protected readonly endTopic = PubSubToken.WALKTHROUGH_TUTORIAL_FINISHED;
  private readonly walkthrough = findWalkthroughService();

  async show(): Promise<boolean> {
    if (!this.walkthrough?.shouldSeeWalkthrough()) return false;
    LumetraPubSub.publish(new WalkthroughTutorialStartPubsubData());
    return true;
  }
}
