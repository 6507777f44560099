import type { UserProfile } from '@orlenta/contract';
import {
  type AuthLoginPayload,
  AuthLoginPubSubData,
  AuthLogoutPubSubData,
  LumetraGender,
  LumetraPubSub,
  watchSignedInUser,
} from '@orlenta/lumetra';
import { braze, type EngagementGender, RNBrazeSDKHelper, systemName } from '@orlenta/platform';

import { ErrorNames, IS_IOS } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { QelAge } from '#/constants/onboardingAnswers';
import { UserStoreSynchronizedPubSubData } from '#/messages';
import { useAuthenticationStore, useUserStore } from '#/stores';

import type { EndpointClient } from '../api/EndpointClient';
import type { AnalyticEvent, IEventLogger } from '../events/types';
import { resolveService } from '../serviceLocator';
import { OnboardingCompletePubSubData } from '../user/messages';

const GENDERS: Record<number, EngagementGender> = {
  [LumetraGender.Male]: 'male',
  [LumetraGender.Female]: 'female',
  [LumetraGender.NonBinary]: 'not-applicable',
};

function customProperties({ name, params }: AnalyticEvent) {
  if (name === Events.ROUTINE_SAVED) return { routine: params?.entry };
  return name === Events.QUIZ_STARTED ? { quiz: params?.quiz } : undefined;
}

/**
 * Token "IBrazeService": keeps the user's engagement profile, and is one of the event loggers. It must not look up
 * "IEventLogging", which builds it. Every step that has waited checks that the same user is still signed in.
 */
export class BrazeService implements IEventLogger {
  readonly identifier = 'braze';
  private readonly identityApi = resolveService('IdentityApiService');
  private readonly endpoints: EndpointClient = this.identityApi;
  private readonly storage = resolveService('IDeviceStorage');
  private readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly remoteConfig = resolveService('IRemoteConfigJsonGetter');
  private mostRecentLogin?: AuthLoginPayload;

  async init(): Promise<void> {
    if (!this.getIsEnabled()) {
      // An earlier start-up run may have had no network, and with it the default switch.
      LumetraPubSub.unsubscribe(this.onAuthLogin);
      return this.reset();
    }
    LumetraPubSub.subscribe(AuthLoginPubSubData.token, this.onAuthLogin);
    LumetraPubSub.subscribe(AuthLogoutPubSubData.token, this.reset);
  }

  getIsEnabled(): boolean {
    return this.remoteConfig.get('braze_config').enabled;
  }

  setMostRecentAuthLoginPayload(payload: AuthLoginPayload): void {
    if (this.getIsEnabled()) this.mostRecentLogin = payload;
  }

  setEnabled(): void {}

  logEvent(event: AnalyticEvent): void {
    void this.ifIdentified(() => braze.logCustomEvent(event.name, customProperties(event)));
  }

  /** Whether the SDK's current user is the signed-in user. */
  async getIsUserIdentified(): Promise<boolean> {
    const isSdkReady = IS_IOS || (await RNBrazeSDKHelper.getIsBrazeSDKInitializedBefore());
    const userId = this.storedUserId;
    return isSdkReady && Boolean(userId) && userId === this.identityApi.getCredentials()?.userId;
  }

  readonly onAuthLogin = async (): Promise<void> => {
    this.stopWaiting();
    // An anonymous user who signs in to an account changes the user without a sign-out.
    const { storedUserId } = this;
    if (storedUserId && storedUserId !== this.identityApi.getCredentials()?.userId) await this.wipe();

    if (!useUserStore.getState().userSummary?.onboardingCompleted) {
      return LumetraPubSub.subscribe(OnboardingCompletePubSubData.token, this.onOnboardingCompleted);
    }
    const { isRegister, userInfo } = this.mostRecentLogin ?? {};
    if (isRegister && (await this.getIsUserIdentified())) await this.setEmail(userInfo?.email);
    else await this.setUser();
  };

  readonly reset = async (): Promise<void> => {
    this.stopWaiting();
    this.mostRecentLogin = undefined;
    if (this.storedUserId || (await RNBrazeSDKHelper.getIsBrazeSDKInitializedBefore())) await this.wipe();
  };

  /** Switches to the signed-in user, if the server knows a profile. Only the end of onboarding creates one. */
  async setUser(): Promise<void> {
    const isSameUser = watchSignedInUser();
    if ((await this.getIsUserIdentified()) || !isSameUser()) return;
    const id = this.getValidUserId('setUser');
    if (!id) return;

    const response = await this.endpoints.get('/api/v1/user/braze/check');
    if (!isSameUser()) return;
    if (!response.isSuccessful) {
      this.crashlytics.log(`There is no user associated with ${id} on Braze !`);
      const message = response.error.errorMessage ?? 'Error while getting braze user from Identity !';
      return this.crashlytics.recordError(new Error(message), ErrorNames.BrazeServiceGetUserFromIdentity);
    }
    if (response.data?.exists && (await this.changeBrazeUser(id))) this.setUserAttributes();
  }

  /** Resolves to whether the SDK is now on the new profile. */
  async createUser(): Promise<boolean> {
    const isSameUser = watchSignedInUser();
    const id = this.getValidUserId('createUser');
    if (!id || !(await this.changeBrazeUser(id))) return false;
    // Before the request: the synchronisation that ends the onboarding may be faster than it.
    LumetraPubSub.subscribe(UserStoreSynchronizedPubSubData.token, this.onUserStoreSynchronized);

    const response = await this.endpoints.post('/api/v1/user/braze');
    if (!isSameUser()) return false;
    if (!response.isSuccessful) {
      const message = response.error.errorMessage ?? 'Error while sending braze user into Identity.';
      this.crashlytics.recordError(new Error(message), ErrorNames.BrazeServiceSetUserIntoIdentity);
    }
    await this.setAcquisitionPlatform();
    return isSameUser();
  }

  /** Resolves to false when that user has signed out meanwhile. */
  async changeBrazeUser(userId: string): Promise<boolean> {
    const isSignedIn = () => this.identityApi.getCredentials()?.userId === userId;
    braze.enableSDK();
    await RNBrazeSDKHelper.initBrazeSDK();
    if (!isSignedIn()) return false;
    braze.changeUser(userId);
    this.storage.setItem('Braze', { userId });
    await RNBrazeSDKHelper.setIsBrazeSDKInitializedBefore();
    return isSignedIn();
  }

  setUserAttributes(): void {
    const { gender, ageGroup } = useUserStore.getState().userSummary ?? {};
    if (typeof gender === 'number') void this.setGender(gender);
    const { userInfo } = useAuthenticationStore.getState();
    if (!userInfo) return;
    const { email, name } = userInfo;
    void this.setEmail(email);
    if (name) void this.ifIdentified(() => braze.setFirstName(name));
    if (typeof ageGroup === 'number') void this.setAgeGroup(ageGroup);
  }

  async setEmail(email?: string | null): Promise<void> {
    if (email) await this.ifIdentified(() => braze.setEmail(email));
  }

  setGender(gender: number): Promise<void> {
    return this.ifIdentified(() => braze.setGender(GENDERS[gender] ?? 'other'));
  }

  async setAgeGroup(ageGroup: number): Promise<void> {
    const name = QelAge[ageGroup];
    if (name) await this.ifIdentified(() => braze.setCustomUserAttribute('ageGroup', name));
  }

  setAcquisitionPlatform(): Promise<void> {
    return this.ifIdentified(() => braze.setCustomUserAttribute('acquisitionPlatform', systemName));
  }

  async sendOnboardingEvents(record: UserProfile): Promise<void> {
    const isSameUser = watchSignedInUser();
    const { onboardingEvents } = await import('./onboardingEvents');
    if (!isSameUser()) return;
    for (const { name, properties } of onboardingEvents(record)) braze.logCustomEvent(name, properties);
  }

  private readonly onOnboardingCompleted = async (_topic: string, { data }: OnboardingCompletePubSubData) => {
    LumetraPubSub.unsubscribe(this.onOnboardingCompleted);
    try {
      if (await this.createUser()) await this.sendOnboardingEvents(data ?? {});
    } catch (error) {
      this.crashlytics.recordError(error, 'BrazeService.onOnboardingCompleted');
    }
  };

  private readonly onUserStoreSynchronized = () => {
    LumetraPubSub.unsubscribe(this.onUserStoreSynchronized);
    this.setUserAttributes();
  };

  private get storedUserId(): string | undefined {
    return this.storage.getItem('Braze')?.userId;
  }

  private async ifIdentified(send: () => void): Promise<void> {
    const isSameUser = watchSignedInUser();
    if (this.getIsEnabled() && (await this.getIsUserIdentified()) && isSameUser()) send();
  }

  private getValidUserId(step: string): string | undefined {
    const id = this.identityApi.getCredentials()?.userId;
    if (id) return id;
    this.crashlytics.log(`BrazeService :: ${step} - Invalid userId`, { id });
    this.crashlytics.recordError(
      new Error(`${id} is not a valid string !`),
      ErrorNames.BrazeServiceInvalidUserId,
    );
    return undefined;
  }

  private stopWaiting(): void {
    LumetraPubSub.unsubscribe(this.onOnboardingCompleted);
    LumetraPubSub.unsubscribe(this.onUserStoreSynchronized);
  }

  private wipe(): Promise<void> {
    braze.wipeData();
    braze.disableSDK();
    this.storage.removeItem('Braze');
    return RNBrazeSDKHelper.clearIsBrazeSDKInitializedBefore();
  }
}
