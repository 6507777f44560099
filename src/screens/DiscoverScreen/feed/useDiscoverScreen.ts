import { useState } from 'react';

import { Screens } from '#/constants/AppConstantsIndex';
import { useDisplayBannerForScreen, useQuery } from '#/hooks';
import { GetDiscoverListQuery } from '#/services/discover/queries';
import { useService } from '#/services/serviceLocator';

import { getSkeletonAsset } from '../skeletons';
import { useSkeleton } from '../useSkeleton';

/** The feed, and the skeleton that covers it until its first pictures and the banner have loaded. */
export function useDiscoverScreen() {
  const insights = useService('IInsightsService');
  const feed = useQuery(new GetDiscoverListQuery(), { keepPreviousData: true });
  const banner = useDisplayBannerForScreen(Screens.DISCOVER);
  const [areImagesLoaded, setAreImagesLoaded] = useState(false);
  const [isBannerLoaded, setIsBannerLoaded] = useState(false);
  const isLoading = useSkeleton(feed.hasFailed || (areImagesLoaded && (banner === 'none' || isBannerLoaded)));

  return {
    feed,
    banner,
    skeleton: isLoading ? getSkeletonAsset(banner, insights.getIsEnabled()) : undefined,
    onImagesLoaded: () => setAreImagesLoaded(true),
    onBannerImageLoaded: () => setIsBannerLoaded(true),
  };
}
