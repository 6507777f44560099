import { LumetraPubSub } from '@orlenta/lumetra';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import { WalkthroughTutorialStartPubsubData } from '#/messages';

import { resolveService } from '../serviceLocator';
import { TopicPopUpItem } from './TopicPopUpItem';

/** Starts the first-run tour. */
export class WalkthroughTutorialPopUpItem extends TopicPopUpItem {
  readonly priority = 3;
  protected readonly endTopic = PubSubToken.WALKTHROUGH_TUTORIAL_FINISHED;
  private readonly walkthrough = resolveService('IWalkthroughTutorialService');

  async show(): Promise<boolean> {
    if (!this.walkthrough.shouldSeeWalkthrough()) return false;
    LumetraPubSub.publish(new WalkthroughTutorialStartPubsubData());
    return true;
  }
}
