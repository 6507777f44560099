import { type HttpServiceResponse, LumetraPubSubToken } from '@orlenta/lumetra';

import { ErrorNames, PubSubToken } from '#/constants/AppConstantsIndex';
import { useQuery } from '#/hooks';
import type { IAchievementsService } from '#/services/achievements/AchievementsService';
import { failedAnswer, type QueryAnswer } from '#/services/cqrs/QueryAnswer';
import { resolveService } from '#/services/serviceLocator';

const TOPICS = [
  PubSubToken.REFRESH_ACHIEVEMENTS,
  PubSubToken.RESET_HABITS_DATA,
  PubSubToken.REMOTE_DATA_MAY_HAVE_CHANGED,
  LumetraPubSubToken.AUTH_LOGIN,
];

function loaderOf<Data>(
  key: string,
  ask: (service: IAchievementsService) => Promise<HttpServiceResponse<Data>>,
) {
  async function load(): Promise<QueryAnswer<Data>> {
    try {
      const response = await ask(resolveService('IAchievementsService'));
      return response.isSuccessful ? response : failedAnswer(response);
    } catch (error) {
      resolveService('ICrashlyticsService').recordError(error, ErrorNames.ProfileScreenAchievements);
      return { isSuccessful: false };
    }
  }
  return { key, load };
}

const SUMMARY = loaderOf('badgeSummary', (service) => service.getAchievementsSummary());
const ALL_BADGES = loaderOf('allBadges', (service) => service.getAllAchievements());

export const useBadgeSummary = (isEnabled: boolean) =>
  useQuery(isEnabled ? SUMMARY : undefined, {
    topics: TOPICS,
    keepPreviousData: true,
    isEmpty: ({ totalBadgeCount }) => totalBadgeCount === 0,
  });

export const useAllBadges = () => useQuery(ALL_BADGES, { topics: TOPICS, keepPreviousData: true });
