import { type ILocalizationService, INITIAL_AUTH_STORE_STATE, LumetraPubSub, sleep } from '@orlenta/lumetra';
import {
  canBeOutdated,
  crashReports,
  hideBootSplash,
  installedVersion,
  isServerReachable,
  loadFonts,
  offerReload,
} from '@orlenta/platform';

import { DotEnv } from '#/config/DotEnv';
import { ErrorNames } from '#/constants/AppConstantsIndex';
import { ServicesInitializedPubSubData } from '#/messages';
import { ServiceBootstrapper } from '#/services/ServiceBootstrapper';
import { resolveService } from '#/services/serviceLocator';
import { rememberMembership } from '#/services/user/membership';
import { INITIAL_USER_STORE_STATE, useAppStore, useAuthenticationStore, useUserStore } from '#/stores';
import { createStore } from '#/stores/createStore';
import { QelNetworkManager } from '#/utilities/AppUtilsIndex';

import { compareVersions } from './compareVersions';
import { prefetchToday, waitForFirstScreen } from './firstScreen';
import { followCalendarDay } from './followCalendarDay';
import { followServerData } from './followServerData';
import { forgetFormerPerson } from './forgetFormerPerson';

/** A start that takes longer shows the offline screen, even if the device reports a connection. */
const START_TIMEOUT_MS = 15_000;

/** Even the error screens need translations, so their download is retried. */
const TRANSLATION_RETRIES = 3;
const TRANSLATION_RETRY_DELAY_MS = 2_000;

/** Runs the start-up sequence. Its flags decide which screen is shown. */
export class AppStart {
  readonly useFlags = createStore({
    /** False when the app started offline or the start timed out. */
    startupOnline: true,
    reachable: true,
    /** The services have started, or failed to. */
    isLoaded: false,
    /** The installed version is below the minimum supported version. */
    forceUpdate: false,
  });

  private readonly network = new QelNetworkManager();
  private initialization: Promise<void> = Promise.resolve();
  private firstStart: Promise<void> = Promise.resolve();
  private hasTimedOut = false;
  private texts: Promise<unknown> = Promise.resolve();
  private isStarted = false;

  async initializeApp(): Promise<void> {
    useAppStore.setState({ isSplashClosed: false });
    followCalendarDay();
    await hideBootSplash();
    if (this.isStarted) return;
    this.isStarted = true;
    ServiceBootstrapper.getInstance().setupServices();
    // It listens from its construction, for a link that arrives before the first screen is drawn.
    resolveService('IDeepLinkService');
    forgetFormerPerson();
    rememberMembership();
    followServerData();

    this.network.setListener((isReachable) => {
      if (!isReachable) this.useFlags.setState({ reachable: false });
    });
    this.texts = this.loadTexts();
    prefetchToday();
    void this.checkNetworkAtStart();

    const timer = setTimeout(async () => {
      await this.texts;
      this.hasTimedOut = true;
      this.useFlags.setState({ reachable: false, startupOnline: false });
    }, START_TIMEOUT_MS);
    this.firstStart = this.finishFirstStart(timer);
    await this.firstStart;
  }

  private async finishFirstStart(timer: ReturnType<typeof setTimeout>): Promise<void> {
    await this.initializeServices();
    clearTimeout(timer);
    this.fetchMinimumAppVersion();
    // The services also finish when all their requests have timed out.
    if (this.hasTimedOut && (await isServerReachable(DotEnv.VELORA_APP_API_HOST)))
      this.useFlags.setState({ reachable: true, startupOnline: true });
  }

  /** The retry of the connection-error screen that replaces the app after an offline start. */
  readonly recoverFromStartupInternetError = async (): Promise<boolean> => {
    try {
      if (!(await this.network.getIsInternetReachable())) return false;
      if (this.hasTimedOut && !(await isServerReachable(DotEnv.VELORA_APP_API_HOST))) return false;
      // Wait for the first run, so that its late responses are not written to the stores after their reset.
      await Promise.all([this.firstStart, this.initialization]);
      if (this.useFlags.getState().startupOnline) return true;
      useUserStore.setState(INITIAL_USER_STORE_STATE);
      useAuthenticationStore.setState(INITIAL_AUTH_STORE_STATE);
      this.texts = this.loadTexts();
      await this.initializeServices();
      this.fetchMinimumAppVersion();
      this.useFlags.setState({ reachable: true, startupOnline: true });
      return true;
    } catch (error) {
      crashReports.recordError(error, ErrorNames.AppBootstrapperRecoverFromStartupInternetError);
      return false;
    }
  };

  /** The retry of the connection-error layer over the running app. */
  readonly recoverFromInternetError = async (): Promise<boolean> => {
    try {
      if (!(await this.network.getIsInternetReachable())) return false;
      this.useFlags.setState({ reachable: true });
      return true;
    } catch (error) {
      crashReports.recordError(error, ErrorNames.AppBootstrapperRecoverFromInternetError);
      return false;
    }
  };

  private async checkNetworkAtStart(): Promise<void> {
    const isReachable = await this.network.getIsInternetReachable();
    await this.texts;
    if (isReachable === false) this.useFlags.setState({ reachable: false, startupOnline: false });
  }

  private initializeServices(): Promise<void> {
    this.initialization = this.runServices();
    return this.initialization;
  }

  private async runServices(): Promise<void> {
    try {
      await ServiceBootstrapper.getInstance().initServices();
    } catch (error) {
      crashReports.recordError(error, ErrorNames.AppBootstrapperInitializeServices);
    }
    await this.texts;
    await waitForFirstScreen();
    void resolveService('IAdvertisementPermissionDialogService').showDialog();
    this.useFlags.setState({ isLoaded: true });
    LumetraPubSub.publishSync(new ServicesInitializedPubSubData());
  }

  /** Translations and fonts must be loaded before the first render. */
  private async loadTexts(): Promise<void> {
    const localization = resolveService('ILocalizationService');
    const results = await Promise.allSettled([
      this.loadTranslations(localization),
      loadFonts(localization.getLanguage()),
    ]);
    results.forEach((result) => {
      if (result.status === 'rejected') crashReports.recordError(result.reason, 'AppBootstrapper.loadTexts');
    });
  }

  /** In a browser this goes on until the translations are there, and the user is offered a reload meanwhile. */
  private async loadTranslations(localization: ILocalizationService): Promise<void> {
    const timer = setTimeout(offerReload, START_TIMEOUT_MS);
    for (let attempt = 1; ; attempt++) {
      try {
        await localization.init();
        break;
      } catch (error) {
        if (attempt > TRANSLATION_RETRIES && !offerReload()) throw error;
        await sleep(TRANSLATION_RETRY_DELAY_MS);
      }
    }
    clearTimeout(timer);
    await hideBootSplash();
  }

  private fetchMinimumAppVersion(): void {
    if (!canBeOutdated) return;
    try {
      const config = resolveService('IRemoteConfigService');
      const minimum = String(config.getRemoteConfigEntry('min_app_version').value);
      if (compareVersions(installedVersion, minimum) === -1) this.useFlags.setState({ forceUpdate: true });
    } catch (error) {
      crashReports.recordError(error, 'AppBootstrapper.fetchMinimumAppVersion');
      this.useFlags.setState({ forceUpdate: false });
    }
  }
}
