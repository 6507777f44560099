import {
  type AuthLoginPayload,
  AuthLoginPubSubData,
  AuthProvider,
  HttpStatusCode,
  type IAuthLoginProcessor,
  LumetraPubSub,
  sleep,
  watchSignedInUser,
} from '@orlenta/lumetra';

import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { RemoteDataMayHaveChangedPubSubData } from '#/messages';
import { useAppStore, useAuthenticationStore, useUserStore } from '#/stores';

import { logAttributionEvent, logEvent } from '../events/logEvent';
import { resolveService } from '../serviceLocator';
import { ReminderPermissionPopUpItem } from '../popUpQueue/ReminderPermissionPopUpItem';
import { SyncUserStoreCommand } from './commands';

/** What a guest has changed, and the server has not confirmed, is still sent after the sign-in. */
class GuestChangesAuthLoginProcessor implements IAuthLoginProcessor {
  private readonly storage = resolveService('IDeviceStorage');

  async process({ userId, guestId }: AuthLoginPayload): Promise<void> {
    if (!guestId) return;
    const ticks = this.storage.getItem('SubhabitOutbox');
    if (ticks?.userId === guestId) this.storage.setItem('SubhabitOutbox', { ...ticks, userId });
    const habit = this.storage.getItem('OnboardingFirstHabitEntry');
    if (habit?.userId === guestId) this.storage.setItem('OnboardingFirstHabitEntry', { ...habit, userId });
  }
}

/** One failed response must not replace the app by the maintenance screen. */
const SUMMARY_RETRY_DELAY_MS = 1_000;

class UserAuthLoginProcessor implements IAuthLoginProcessor {
  private readonly commandBus = resolveService('ICommandBus');

  async process({
    isRecovered,
    isRegister,
    userInfo,
    withAppOpen,
    authProvider,
  }: AuthLoginPayload): Promise<void> {
    const isSameUser = watchSignedInUser();
    const isSilent = withAppOpen || authProvider === AuthProvider.SILENT;
    const hasNewAddress = isRegister && authProvider === AuthProvider.EMAIL;
    const nextScreen = hasNewAddress ? Screens.CONFIRM_EMAIL : Screens.ONBOARDING;
    useAppStore.setState({ screenAfterSignIn: isSilent ? undefined : nextScreen });
    // An anonymous user who signs in keeps the open screens, which still lack the other account's habits.
    if (useAuthenticationStore.getState().isAuthenticated) {
      LumetraPubSub.publish(new RemoteDataMayHaveChangedPubSubData());
    }
    let hasFailed = await this.failsToLoadSummary();
    if (hasFailed) {
      await sleep(SUMMARY_RETRY_DELAY_MS);
      hasFailed = isSameUser() && (await this.failsToLoadSummary());
    }
    if (!isSameUser()) return;
    // A guest who signs in or up has a summary already. The screens stay open, and the new one loads later.
    const isSetUp = useUserStore.getState().userSummary?.onboardingCompleted === true;
    useAuthenticationStore.setState({ hadServiceShortage: hasFailed && !isSetUp });
    if (isSetUp && !hasFailed) useAppStore.setState({ screenAfterSignIn: undefined });
    if (!isRecovered) return;
    // Whoever comes back has seen the tour, unless the onboarding was not completed.
    if (hasFailed || isSetUp) resolveService('IWalkthroughTutorialService').setTutorialCompleted();
    // Last, because it restarts the app when the other language is written from right to left.
    const language = resolveService('IAvailableLanguagesGetter')
      .get()
      .find((tag) => tag === userInfo?.language);
    if (language) await resolveService('ILocalizationService').setLanguage(language);
  }

  private async failsToLoadSummary(): Promise<boolean> {
    const sync = new SyncUserStoreCommand();
    await this.commandBus.sendAsync(sync);
    // 401 concerns this sign-in alone, and the identity service deals with it.
    return !sync.result && sync.statusCode !== HttpStatusCode.UNAUTHORIZED;
  }
}

class AuthEventAuthLoginProcessor implements IAuthLoginProcessor {
  async process({ withAppOpen, isRegister, fromScreen, authProvider }: AuthLoginPayload): Promise<void> {
    if (withAppOpen) return;
    const params = { page: fromScreen, source: authProvider ?? '' };
    if (!isRegister) return logEvent(Events.SIGN_IN, params);
    logEvent(Events.REGISTER, params);
    logAttributionEvent(Events.REGISTER, params);
  }
}

/** Starts badge polling after a switch of accounts. At app start it begins with the first screen. */
class AchievementsAuthLoginProcessor implements IAuthLoginProcessor {
  async process(): Promise<void> {
    if (useUserStore.getState().userSummary?.onboardingCompleted)
      resolveService('IAchievementsService').init();
  }
}

class BrazeAuthLoginProcessor implements IAuthLoginProcessor {
  async process(payload: AuthLoginPayload): Promise<void> {
    resolveService('IBrazeService').setMostRecentAuthLoginPayload(payload);
  }
}

/** A member who signs in on a new device has reminders, and has never been asked there. */
class ReminderPermissionAuthLoginProcessor implements IAuthLoginProcessor {
  async process({ withAppOpen, isRegister, authProvider }: AuthLoginPayload): Promise<void> {
    if (withAppOpen || isRegister || authProvider === AuthProvider.SILENT) return;
    const popUps = resolveService('IPopUpQueue');
    // The message ends the sign-in, which waits for this processor.
    const onSignedIn = () => {
      LumetraPubSub.unsubscribe(onSignedIn);
      popUps.pushItem(new ReminderPermissionPopUpItem());
    };
    LumetraPubSub.subscribe(AuthLoginPubSubData.token, onSignedIn);
  }
}

export const userAuthLoginProcessors = {
  GuestChangesAuthLoginProcessor,
  UserAuthLoginProcessor,
  AuthEventAuthLoginProcessor,
  AchievementsAuthLoginProcessor,
  BrazeAuthLoginProcessor,
  ReminderPermissionAuthLoginProcessor,
};
