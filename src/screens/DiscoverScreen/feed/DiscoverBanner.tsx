import { scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { View } from 'react-native';

import { Banner } from '#/components/Banner';
import { MotivationBanner } from '#/components/MotivationBanner';
import type { ScreenBanner } from '#/hooks';

const MARGIN = { top: scaleHeight(8), horizontal: scaleWidth(24) };

interface DiscoverBannerProps {
  mode: ScreenBanner;
  /** Also called when the banner draws nothing, since there is then no picture to wait for. */
  onImageLoaded: () => void;
}

/** The banner slot under the title. */
export const DiscoverBanner = ({ mode, onImageLoaded }: DiscoverBannerProps) => (
  <View
    collapsable={false}
    onLayout={({ nativeEvent }) => nativeEvent.layout.height === 0 && onImageLoaded()}
  >
    {mode === 'app' ? (
      <Banner margin={MARGIN} onImageLoaded={onImageLoaded} />
    ) : (
      <MotivationBanner isShown={mode === 'motivation'} margin={MARGIN} onImageLoaded={onImageLoaded} />
    )}
  </View>
);
