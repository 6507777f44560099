import {
  LumetraButton,
  type LumetraMargin,
  LumetraStyleFormatter,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';

import { Events } from '#/constants/events';
import { useIsWalkthroughActive, useTypedLumetraTheme } from '#/hooks';
import { getCurrentRouteName } from '#/navigation/NavigationFunctions';
import { GetBannerDataQuery } from '#/services/banner/GetBannerDataQuery';
import { logEvent } from '#/services/events/logEvent';
import { resolveService } from '#/services/serviceLocator';

interface BannerProps {
  /** The picture has loaded or failed. */
  onImageLoaded?: () => void;
  margin?: LumetraMargin;
}

const ENTRY_DELAY_MS = 200;
const ENTRY_MS = 200;

/** The remotely configured picture with a button. It takes no room while there is none for the user's language. */
export function Banner(props: BannerProps) {
  const { languageTag } = useLocalization();
  const isHidden = useIsWalkthroughActive();
  return !isHidden && <BannerCard key={languageTag} languageTag={languageTag} {...props} />;
}

function BannerCard({ languageTag, onImageLoaded, margin }: BannerProps & { languageTag: string }) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const [banner] = useState(() => resolveService('IQueryProcessor').process(new GetBannerDataQuery()).data);
  const [aspectRatio, setAspectRatio] = useState(1);
  const imageUrl = banner?.enabled && banner.image?.[languageTag];
  if (!imageUrl) return null;

  const open = () => {
    logEvent(Events.BANNER_CTA_CLICKED, { referrerScreen: getCurrentRouteName() });
    if (!banner.deeplink) return;
    resolveService('IDeepLinkService').dispatchDeepLink({
      deepLink: banner.deeplink,
      deepLinkSource: 'deep_link',
    });
  };

  return (
    <Animated.View
      testID="banner"
      entering={FadeInDown.delay(ENTRY_DELAY_MS).duration(ENTRY_MS)}
      style={[
        styles.card,
        { backgroundColor: getColor('globalUiCoolGray50') },
        LumetraStyleFormatter.formatMargin(margin),
      ]}
    >
      <Image
        source={imageUrl}
        contentFit="cover"
        accessible={false}
        accessibilityLabel=""
        loading="eager"
        onLoad={({ source: { width, height } }) => setAspectRatio(width && height ? width / height : 1)}
        onLoadEnd={onImageLoaded}
        style={{ height: '100%', aspectRatio }}
      />
      <View style={styles.button}>
        <LumetraButton
          size="large"
          title={banner.buttonTitle}
          bgColor={banner.button?.color}
          tapColor={banner.button?.tapColor}
          onPress={open}
        />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    aspectRatio: 343 / 184,
    alignItems: 'flex-start',
    borderRadius: scaleWidth(16),
    overflow: 'hidden',
  },
  button: { position: 'absolute', start: scaleWidth(16), end: scaleWidth(16), bottom: scaleWidth(16) },
});
