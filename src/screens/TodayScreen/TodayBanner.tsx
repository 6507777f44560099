import { scaleHeight, scaleWidth } from '@orlenta/lumetra';

import { Banner } from '#/components/Banner';
import { MotivationBanner } from '#/components/MotivationBanner';
import { Screens } from '#/constants/AppConstantsIndex';
import { useDisplayBannerForScreen } from '#/hooks';

const MARGIN = { top: scaleHeight(24), horizontal: scaleWidth(16) };

/** The banner slot between the week strip and the reflection card. */
export function TodayBanner() {
  const banner = useDisplayBannerForScreen(Screens.TODAY);
  if (banner === 'app') return <Banner margin={MARGIN} />;
  return <MotivationBanner isShown={banner === 'motivation'} margin={MARGIN} />;
}
