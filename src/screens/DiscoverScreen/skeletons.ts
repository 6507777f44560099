import { sized } from '#/assets/animations/sized';
import type { ScreenBanner } from '#/hooks';

const INSIGHTS_SKELETON = sized(375, 890, () => import('#/assets/animations/Discover/insights.json'));
const ROUTINES_SKELETON = sized(375, 970, () => import('#/assets/animations/Discover/routines.json'));
const BANNER_AND_INSIGHTS_SKELETON = sized(
  375,
  817,
  () => import('#/assets/animations/Discover/banner-and-insights.json'),
);
const BANNER_SKELETON = sized(375, 911, () => import('#/assets/animations/Discover/banner.json'));
const MOTIVATION_AND_INSIGHTS_SKELETON = sized(
  375,
  1043,
  () => import('#/assets/animations/Discover/motivation-and-insights.json'),
);
const MOTIVATION_SKELETON = sized(375, 846, () => import('#/assets/animations/Discover/motivation.json'));
export const CATEGORY_SKELETON = sized(328, 656, () => import('#/assets/animations/Discover/category.json'));

const SKELETONS = {
  none: { withInsights: INSIGHTS_SKELETON, without: ROUTINES_SKELETON },
  app: { withInsights: BANNER_AND_INSIGHTS_SKELETON, without: BANNER_SKELETON },
  motivation: { withInsights: MOTIVATION_AND_INSIGHTS_SKELETON, without: MOTIVATION_SKELETON },
};

export const getSkeletonAsset = (banner: ScreenBanner, areInsightsEnabled: boolean) =>
  SKELETONS[banner][areInsightsEnabled ? 'withInsights' : 'without'];
