import {
  type DeepLinkDetail,
  type DeepLinkSource,
  type DeepLinkValidation,
  type IDeepLinkService,
  LumetraPubSub,
} from '@orlenta/lumetra';
import { forgetFollowedLinks, getInitialLink, markLinkFollowed, onLink, openLink } from '@orlenta/platform';

import { AppConfig } from '#/config/AppConfig';
import { NavigationStack, type ScreenName, Screens } from '#/constants/AppConstantsIndex';
import { AppStartedPubSubData, NavigationStackUpdatedPubSubData } from '#/messages';
import { getActiveNavigationStack } from '#/navigation/activeNavigationStack';
import { navigationRef } from '#/navigation/NavigationFunctions';
import { resolveService } from '#/services/serviceLocator';
import { afterFirstScreen } from '#/utilities/afterFirstScreen';

import { DeepLink, withoutParams } from './DeepLink';
import { DeepLinkOpenedPubSubData } from './DeepLinkOpenedPubSubData';

const SOURCES: readonly unknown[] = ['deep_link', 'remote_notification', 'attribution_link'];

const IN_SIGNED_OUT_STACK_ONLY: readonly ScreenName[] = [
  Screens.ONBOARDING_WELCOME,
  Screens.ONBOARDING_CREATE_PLAN,
  Screens.ONBOARDING,
  Screens.SIGN_IN_EXTERNAL,
];
const IN_BOTH_STACKS: readonly ScreenName[] = [
  Screens.FORGOT_PASSWORD,
  Screens.CONFIRM_EMAIL,
  Screens.TERMS_WEB_VIEW,
  Screens.PRIVACY_WEB_VIEW,
];

function validateScreen(screen: ScreenName): DeepLinkValidation {
  if (IN_BOTH_STACKS.includes(screen)) return 'success';
  const isSignedOutStack = getActiveNavigationStack() === NavigationStack.EXTERNAL_STACK;
  if (IN_SIGNED_OUT_STACK_ONLY.includes(screen)) return isSignedOutStack ? 'success' : 'fail';
  return isSignedOutStack ? 'buffer' : 'success';
}

/** Receives links from every source and passes them to the navigation. */
export class DeepLinkService implements IDeepLinkService {
  private readonly codec = new DeepLink(AppConfig.fallbackUrl);
  private readonly crashReports = resolveService('ICrashlyticsService');

  private listener?: (url: string) => void;
  /** The latest link that came before the navigation was ready. */
  private initialDeepLinkDetailBuffer?: DeepLinkDetail;
  /** Each window of the process has a launch link of its own. */
  private isLaunchLinkTaken = false;
  /** Waits for the signed-in stack. */
  private nextDeepLinkDetailToBeProcessed?: DeepLinkDetail;
  /** Dispatched while the signed-out stack showed. */
  private readonly dispatchedTooEarly: DeepLinkDetail[] = [];

  constructor() {
    LumetraPubSub.subscribe(NavigationStackUpdatedPubSubData.token, this.onStackUpdated);
    LumetraPubSub.subscribe(AppStartedPubSubData.token, this.onNewWindow);
    navigationRef.addListener('ready', this.onNavigationReady);
    onLink(this.onSystemLink);
  }

  getDeepLinkWithSource({ deepLink, deepLinkSource }: DeepLinkDetail): string | undefined {
    const link = this.codec.parse(deepLink);
    if (link) return this.codec.stringify({ ...link, params: { ...link.params, deepLinkSource } });

    this.report('Cannot parse deeplink', 'getDeepLinkWithSource', deepLink);
    return undefined;
  }

  validateDeepLink(url: string): DeepLinkValidation {
    const link = this.codec.parse(url);
    return link ? validateScreen(link.screen) : 'success';
  }

  async getInitialURL(): Promise<string | undefined> {
    const detail = await this.takeInitialLink();
    if (!detail) return undefined;

    const validation = this.validateDeepLink(detail.deepLink);
    if (validation === 'success') return this.accept(detail);
    if (validation === 'buffer') this.nextDeepLinkDetailToBeProcessed = detail;
    // A signed-in user may open a bookmark of the welcome screen. Notifications and campaigns must not lead there.
    else if (detail.deepLinkSource !== 'deep_link')
      this.report('DeepLink validation failed', 'getInitialURL', detail.deepLink);
    return undefined;
  }

  subscribe(listener: (url: string) => void): () => void {
    this.listener = listener;
    return () => {
      if (this.listener === listener) this.listener = undefined;
    };
  }

  dispatchDeepLink(detail: DeepLinkDetail): void {
    if (!navigationRef.isReady()) {
      this.initialDeepLinkDetailBuffer = detail;
      return;
    }
    const link = this.getDeepLinkWithSource(detail);
    if (!link) return;
    if (this.validateDeepLink(link) === 'buffer') this.dispatchedTooEarly.push({ ...detail, deepLink: link });
    openLink(link).catch((error: unknown) =>
      this.crashReports.recordError(error, 'DeepLinkService.dispatchDeepLink'),
    );
  }

  async process(): Promise<void> {
    const detail = this.nextDeepLinkDetailToBeProcessed;
    if (!detail) return;
    this.clearBuffer();
    this.finish(detail);
    this.dispatchDeepLink(detail);
  }

  clearBuffer(): void {
    this.nextDeepLinkDetailToBeProcessed = undefined;
  }

  private readonly onSystemLink = (deepLink: string): void => {
    if (!deepLink) return;
    const link = this.codec.parse(deepLink);
    if (!link) {
      this.report('Cannot parse deeplink', 'subscribe', deepLink);
      return;
    }
    const source = link.params?.deepLinkSource;
    const deepLinkSource = SOURCES.includes(source) ? (source as DeepLinkSource) : 'deep_link';
    if (!this.listener || !navigationRef.isReady()) {
      this.initialDeepLinkDetailBuffer = { deepLink, deepLinkSource };
      // Android then also gives it as the one that launched the app.
      this.isLaunchLinkTaken = true;
      return;
    }
    const validation = validateScreen(link.screen);
    if (validation === 'success') {
      const accepted = this.accept({ deepLink, deepLinkSource });
      if (accepted) this.listener(accepted);
    } else if (validation === 'buffer') {
      this.nextDeepLinkDetailToBeProcessed = { deepLink, deepLinkSource };
    } else {
      this.report('DeepLink validation failed', 'subscribe', deepLink);
    }
  };

  private readonly onNewWindow = (): void => {
    this.isLaunchLinkTaken = false;
    forgetFollowedLinks();
  };

  /** Opens the link that came after the navigation had asked for its initial one. */
  private readonly onNavigationReady = (): void => {
    const detail = this.takeEarlyLink();
    if (detail) this.dispatchDeepLink(detail);
  };

  /** Opens the links that were held while the signed-out stack showed, each once. */
  private readonly onStackUpdated = (_topic: string, { data }: NavigationStackUpdatedPubSubData): void => {
    if (data?.stack !== NavigationStack.INTERNAL_STACK) return;
    const dispatched = this.dispatchedTooEarly.splice(0);
    const heldBack = this.nextDeepLinkDetailToBeProcessed;
    if (heldBack && dispatched.some(({ deepLink }) => deepLink === heldBack.deepLink)) this.clearBuffer();
    dispatched.forEach((detail) => this.dispatchDeepLink(detail));
    void this.process();
  };

  private async takeInitialLink(): Promise<DeepLinkDetail | undefined> {
    const early = this.takeEarlyLink();
    if (early || this.isLaunchLinkTaken) return early;
    this.isLaunchLinkTaken = true;
    const deepLink = await getInitialLink(AppConfig.fallbackUrl);
    // A link that has come meanwhile is newer. Android then gives it as the launch link, too.
    return this.takeEarlyLink() ?? (deepLink ? { deepLink, deepLinkSource: 'deep_link' } : undefined);
  }

  private takeEarlyLink(): DeepLinkDetail | undefined {
    const detail = this.initialDeepLinkDetailBuffer;
    this.initialDeepLinkDetailBuffer = undefined;
    return detail;
  }

  private accept(detail: DeepLinkDetail): string | undefined {
    const link = this.getDeepLinkWithSource(detail);
    if (link) LumetraPubSub.publish(new DeepLinkOpenedPubSubData(link));
    this.finish(detail);
    return link;
  }

  /** A restart under the splash still has to follow the link. A later one must not open its screen again. */
  private finish({ deepLink }: DeepLinkDetail): void {
    void afterFirstScreen().then(() => markLinkFollowed(deepLink));
  }

  private report(message: string, operation: string, deepLink: string): void {
    this.crashReports.log('DeepLink', { deepLink: withoutParams(deepLink) });
    this.crashReports.recordError(new Error(message), `DeepLinkService.${operation}`);
  }
}
