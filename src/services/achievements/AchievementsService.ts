import { type BadgeDetails, badgePicturePath, type BadgeSummary, type SummaryBadge } from '@orlenta/contract';
import {
  type HttpServiceResponse,
  HttpStatusCode,
  LumetraPubSub,
  PersonChangedPubSubData,
} from '@orlenta/lumetra';
import { getAppState } from '@orlenta/platform';

import { ErrorNames, NavigationStack, PubSubToken } from '#/constants/AppConstantsIndex';
import { RefreshAchievementsPubSubData } from '#/messages';
import { getActiveNavigationStack } from '#/navigation/activeNavigationStack';

import { AchievementsPopUpItem } from '../popUpQueue/AchievementsPopUpItem';
import { resolveService } from '../serviceLocator';
import type { BadgeItem } from './BadgeItem';
import { badgePictureUrl } from './badgePictureUrl';

/** Token "IAchievementsService". */
export interface IAchievementsService {
  /** Starts polling for new badges, once the user is on the signed-in stack. */
  init(): void;
  /** Stops polling and forgets the badges that have not been shown. */
  reset(): void;
  /** Its list is filled up to three with badges that are not earned. */
  getAchievementsSummary(): Promise<HttpServiceResponse<BadgeSummary>>;
  getAllAchievements(): Promise<HttpServiceResponse<BadgeItem[]>>;
}

const POP_UP_DELAY_MS = 1000;
/** An operator who means seconds would have every open app poll without a pause. */
const MIN_INTERVAL_MS = 1000;
/** With a longer interval, a timer would fire without a pause. */
const MAX_INTERVAL_MS = 2 ** 31 - 1;

const FILLERS = [
  ['awards_empty_state_item_0_title_text', 1],
  ['awards_empty_state_item_1_title_text', 5],
  ['awards_empty_state_item_2_title_text', 10],
] as const;

const listOf = <Item>(list: Item[] | undefined): Item[] => (Array.isArray(list) ? list : []);

const badgeItemOf = (id: string, badge: BadgeDetails): BadgeItem => ({
  ...badge,
  id,
  listImage: badgePictureUrl(badge.listImage),
  detailImage: badgePictureUrl(badge.detailImage),
  tinyImage: badgePictureUrl(badge.tinyImage),
});

/** The state of one user's polling. A late response or pop-up of an earlier user finds that it has been replaced. */
interface Polling {
  timer: ReturnType<typeof setInterval>;
  /** The back end reports a badge only once, so it is kept here until a pop-up has opened with it. */
  unshown: BadgeItem[];
  isFailing: boolean;
}

export class AchievementsService implements IAchievementsService {
  private readonly config = resolveService('IRemoteConfigJsonGetter');
  private readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly localization = resolveService('ILocalizationService');
  private polling?: Polling;

  constructor() {
    LumetraPubSub.subscribe(PersonChangedPubSubData.token, () => this.reset());
    const init = () => this.init();
    LumetraPubSub.subscribe(PubSubToken.NAVIGATION_STACK_UPDATED, init);
    LumetraPubSub.subscribe(PubSubToken.WALKTHROUGH_TUTORIAL_STEP_FINALIZED, init);
    // The badges of the tour's last steps then open together with those that have waited for its end.
    LumetraPubSub.subscribe(
      PubSubToken.WALKTHROUGH_TUTORIAL_FINISHED,
      () => void this.checkForEarnedBadges(),
    );
  }

  /** Resolved lazily: this service can be built during the start-up sign-in, before the client has a token. */
  private get api() {
    return resolveService('AchievementsApiService');
  }

  init(): void {
    if (this.polling || getActiveNavigationStack() !== NavigationStack.INTERNAL_STACK) return;
    const { enabled, badgeEarnedControlFrequency } = this.config.get('achievements_config');
    if (!enabled || !badgeEarnedControlFrequency) return;
    const interval = Math.min(Math.max(badgeEarnedControlFrequency, MIN_INTERVAL_MS), MAX_INTERVAL_MS);
    const timer = setInterval(() => void this.checkForEarnedBadges(), interval);
    this.polling = { timer, unshown: [], isFailing: false };
  }

  reset(): void {
    if (!this.polling) return;
    clearInterval(this.polling.timer);
    // Pop-ups that wait have nothing left to open.
    this.polling.unshown.length = 0;
    this.polling = undefined;
  }

  async getAchievementsSummary(): Promise<HttpServiceResponse<BadgeSummary>> {
    const response = await this.api.getBadgesSummary();
    if (!response.isSuccessful) return response;
    const earned = listOf(response.data?.badges);
    const fillers = FILLERS.slice(earned.length).map(([key, target]): SummaryBadge => ({
      badgeName: this.localization.localize(key),
      earnedCount: 0,
      image: badgePicturePath('Habit', target, 'List', false, this.localization.getLanguage()),
    }));
    const badges = [...earned, ...fillers].map((badge) => ({
      ...badge,
      image: badgePictureUrl(badge.image),
    }));
    return { ...response, data: { totalBadgeCount: response.data?.totalBadgeCount ?? 0, badges } };
  }

  async getAllAchievements(): Promise<HttpServiceResponse<BadgeItem[]>> {
    const response = await this.api.getBadges();
    if (!response.isSuccessful) return response;
    return {
      ...response,
      data: listOf(response.data).map(({ badgeId, ...badge }) => badgeItemOf(badgeId, badge)),
    };
  }

  private async checkForEarnedBadges(): Promise<void> {
    const { polling } = this;
    if (!polling || getAppState() === 'background') return;
    const response = await this.api.getBadgesNotification();
    if (polling !== this.polling) return;

    const isUnauthorized = response.statusCode === HttpStatusCode.UNAUTHORIZED;
    if (!response.isSuccessful && !isUnauthorized && !polling.isFailing) {
      this.crashlytics.log('ErrorResponse', response.error);
      const error = new Error('Error on achievements notification');
      this.crashlytics.recordError(error, ErrorNames.AchievementsServiceCheckForEarnedBadges);
    }
    polling.isFailing = !response.isSuccessful;

    const badges = listOf(response.data).map(({ achievementId, ...badge }) =>
      badgeItemOf(achievementId, { ...badge, isEarned: true, earnedCount: 1 }),
    );
    if (badges.length === 0) return;
    LumetraPubSub.publish(new RefreshAchievementsPubSubData());
    polling.unshown.push(...badges);
    const popUp = new AchievementsPopUpItem(polling.unshown);
    setTimeout(() => resolveService('IPopUpQueue').pushItem(popUp), POP_UP_DELAY_MS);
  }
}
