import { LoadRetry, LumetraPubSub } from '@orlenta/lumetra';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import { useUserStore } from '#/stores';

import { resolveService } from '../serviceLocator';
import { onboardingCompletionDate, storeOnboardingCompletion } from './completionEntry';
import { signedInUserId } from './pendingFirstHabit';
import { removeProgress } from './savedProgress';

/**
 * Token "IOnboardingRecoveryService". The server counts a user as onboarded once the answers are saved. If the app
 * ended right after that, or the next request failed, Today opens as soon as the app learns of it, and this service adds
 * the first habit that is still missing.
 */
export class OnboardingRecoveryService {
  private readonly storage = resolveService('IDeviceStorage');
  private readonly loadRetry = new LoadRetry();
  private recovery?: Promise<void>;

  constructor() {
    LumetraPubSub.subscribe(PubSubToken.NAVIGATION_STACK_UPDATED, () => void this.init());
  }

  init(): Promise<void> {
    return (this.recovery ??= this.recover().finally(() => (this.recovery = undefined)));
  }

  /** A failure leaves the entry for the next attempt, or for the next start. */
  private async recover(): Promise<void> {
    const pending = this.storage.getItem('OnboardingFirstHabitEntry');
    const isOnboarded = useUserStore.getState().userSummary?.onboardingCompleted;
    if (!pending || pending.isDone || !isOnboarded || pending.userId !== signedInUserId()) return;

    removeProgress(this.storage);
    if (!onboardingCompletionDate()) storeOnboardingCompletion(pending.time);
    const { resumeFirstHabit } = await import('./firstHabit');
    if (await resumeFirstHabit(pending)) this.loadRetry.stop();
    else this.loadRetry.schedule(() => void this.init());
  }
}
