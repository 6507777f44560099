import { dayOf } from '@orlenta/contract';
import { AuthLoginPubSubData, LumetraPubSub, watchSignedInUser } from '@orlenta/lumetra';
import { getAppState, onAppStateChange } from '@orlenta/platform';

import { HabitItemUpdatedPubSubData, ResetHabitsAndPersonalDataPubSubData } from '#/messages';
import { useAuthenticationStore, useCalendarDayStore, useUserStore } from '#/stores';

import { resolveService } from '../serviceLocator';
import { InsertOrUpdateOpenAppLogCommand } from '../user/commands';
import { OnboardingCompletePubSubData, OpenAppLoggedPubSubData } from '../user/messages';

/** Token "IOpenAppLogService": tells the server on which days the user opened the app, once for each local day. */
export class OpenAppLogService {
  private readonly storage = resolveService('IDeviceStorage');
  private readonly commandBus = resolveService('ICommandBus');
  private isLogging = false;

  constructor() {
    LumetraPubSub.subscribe(AuthLoginPubSubData.token, this.onOpened);
    LumetraPubSub.subscribe(OnboardingCompletePubSubData.token, this.onOnboarded);
    LumetraPubSub.subscribe(ResetHabitsAndPersonalDataPubSubData.token, this.forget);
    // Phones can resume an app after days without restarting it.
    onAppStateChange((state) => state === 'active' && this.onOpened());
    // A browser tab can stay in the foreground for days.
    useCalendarDayStore.subscribe(
      ({ today }) => today,
      () => getAppState() === 'active' && this.onOpened(),
    );
    // Retries a log that failed, for example because the device woke up before its network did.
    LumetraPubSub.subscribe(HabitItemUpdatedPubSubData.token, this.onOpened);
  }

  /** A stored sign-in may have been announced before this service was built. */
  init(): void {
    this.onOpened();
  }

  async logOpenAppDate(): Promise<void> {
    const now = new Date();
    const entry = this.storage.getItem('StreakDateLog');
    const isLogged = entry?.lastStreakDateIso && dayOf(entry.lastStreakDateIso) === dayOf(now);
    if (isLogged || this.isLogging || !useAuthenticationStore.getState().isAuthenticated) return;

    this.isLogging = true;
    const isSameUser = watchSignedInUser();
    const command = new InsertOrUpdateOpenAppLogCommand(now.toISOString());
    await this.commandBus.sendAsync(command);
    this.isLogging = false;
    if (!isSameUser()) return this.onOpened();
    if (command.result) {
      this.storage.setItem('StreakDateLog', { lastStreakDateIso: command.date });
      LumetraPubSub.publish(new OpenAppLoggedPubSubData());
    }
  }

  private readonly onOnboarded = () => void this.logOpenAppDate();

  /** Days are logged only after the onboarding. */
  private readonly onOpened = () => {
    if (useUserStore.getState().userSummary?.onboardingCompleted) void this.logOpenAppDate();
  };

  private readonly forget = () => this.storage.removeItem('StreakDateLog');
}
