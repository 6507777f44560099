import {
  IcClose,
  type LumetraMargin,
  LumetraStyleFormatter,
  LumetraText,
  LumetraTouchable,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useLumetraToaster,
} from '@orlenta/lumetra';
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown, FadeOutUp } from 'react-native-reanimated';

import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useIsWalkthroughActive, useTypedLumetraTheme } from '#/hooks';
import { getCurrentRouteName, navigate } from '#/navigation/NavigationFunctions';
import { logEvent } from '#/services/events/logEvent';
import { useService } from '#/services/serviceLocator';
import { useMotivationStore } from '#/stores';

import { DiscButton } from './DiscButton';
import { MotivationThemeAndShareButtonContainer } from './MotivationThemeAndShareButtonContainer';
import { ThemePicture } from './ThemePicture';
import { useDailyQuotes } from './useDailyQuotes';

interface MotivationBannerProps {
  /** Whether the screen has this banner now (`useDisplayBannerForScreen`). */
  isShown: boolean;
  margin?: LumetraMargin;
  /** The picture has loaded or failed. Not called while the banner is switched off or the tour runs. */
  onImageLoaded?: () => void;
}

const FADE_MS = 200;
const RADIUS = scaleWidth(16);
const INSET = scaleWidth(12);

/** The day's first quote on the user's theme. */
export function MotivationBanner({ isShown, margin, onImageLoaded }: MotivationBannerProps) {
  const { localize } = useLocalization();
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const toaster = useLumetraToaster();
  const motivation = useService('IMotivationService');
  const { selectedItem } = useMotivationStore();
  const quote = useDailyQuotes()[0]!;
  const isWalkthroughActive = useIsWalkthroughActive();
  const isFocused = useIsFocused();
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed && !isFocused) setIsClosed(false);
  if (isWalkthroughActive) return null;
  if (!isShown) {
    // What lies below would otherwise move up under the next press. So the room stays until the user leaves the screen.
    return (
      isClosed && (
        <View style={LumetraStyleFormatter.formatMargin(margin)}>
          <View
            style={[
              styles.card,
              styles.rounded,
              styles.closed,
              { backgroundColor: getColor('globalUiOpacityWhite') },
            ]}
          >
            <LumetraText
              variant="body2Regular"
              color={getColor('globalUiCoolGray500')}
              alignSelf="center"
              textAlign="center"
            >
              {localize('motivationBanner_turnedOff_message')}
            </LumetraText>
          </View>
        </View>
      )
    );
  }

  const close = () => {
    setIsClosed(true);
    motivation.setisBannerActive(false);
    toaster.show({ type: 'warning', message: localize('motivationBanner_turnedOff_message') });
    logEvent(Events.MOTIVATION_BANNER_CLOSED, { page: getCurrentRouteName() });
  };

  return (
    <Animated.View
      testID="motivation-banner"
      entering={FadeInDown.duration(FADE_MS)}
      exiting={FadeOutUp.duration(FADE_MS)}
      style={LumetraStyleFormatter.formatMargin(margin)}
    >
      <LumetraTouchable
        opacity={0.8}
        onPress={() => navigate(Screens.MOTIVATION_CAROUSEL_SCREEN)}
        style={styles.card}
      >
        <ThemePicture url={selectedItem.image} onLoadEnd={onImageLoaded} style={styles.rounded} />
        <View
          style={[
            StyleSheet.absoluteFill,
            styles.frame,
            { borderColor: getColor('globalUiOpacityWhite050') },
          ]}
        >
          <LumetraText
            variant="body1SemiBold"
            color={getColor('globalUiOpacityWhite')}
            alignSelf="center"
            textAlign="center"
            numberOfLines={3}
            adjustsFontSizeToFit
            margin={{ horizontal: INSET + scaleWidth(16) }}
          >
            {localize(quote)}
          </LumetraText>
        </View>
      </LumetraTouchable>
      {/* Siblings of the card, because screen readers can't reach a button inside another. */}
      <View style={styles.buttons}>
        <MotivationThemeAndShareButtonContainer
          onThemeChangePress={() => navigate(Screens.MOTIVATION_CHANGE_THEME_SCREEN)}
          onSharePress={() =>
            navigate(Screens.MOTIVATION_SHARE_SCREEN, {
              motivationTitle: quote,
              referrerScreen: Screens.DISCOVER,
            })
          }
        />
      </View>
      <View style={styles.close}>
        <DiscButton size="small" color="transparent" label={localize('motivation_hide')} onPress={close}>
          <IcClose size="small" color={getColor('globalUiOpacityWhite050')} />
        </DiscButton>
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { aspectRatio: 343 / 148 },
  closed: { justifyContent: 'center' },
  rounded: { borderRadius: RADIUS },
  frame: { justifyContent: 'center', borderRadius: RADIUS, borderWidth: scaleWidth(2) },
  buttons: { position: 'absolute', start: INSET, end: INSET, bottom: INSET, pointerEvents: 'box-none' },
  close: { position: 'absolute', top: INSET - scaleHeight(4), end: INSET - scaleWidth(4) },
});
