import {
  LumetraContainer,
  LumetraStatusBar,
  LumetraSwiper,
  LumetraText,
  SCREEN_HEIGHT,
  scaleHeight,
  scaleWidth,
  useInsetCorners,
  useLocalization,
} from '@orlenta/lumetra';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { MotivationThemeAndShareButtonContainer } from '#/components/MotivationBanner';
import { ThemePicture } from '#/components/MotivationBanner/ThemePicture';
import { useDailyQuotes } from '#/components/MotivationBanner/useDailyQuotes';
import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';
import { useService } from '#/services/serviceLocator';
import { useMotivationStore } from '#/stores';
import { TimeUnitConverter } from '#/utilities/TimeUnitConverter';

import { PictureHeader } from '../PictureHeader';
import { SwipeHint } from './SwipeHint';

/** Only a low window cuts off anything. There the texts would lie on the bright parts at the foot of many themes. */
const IN_LOW_WINDOW = { top: '28%', left: '50%' } as const;

export default function MotivationCarouselScreen() {
  const { localize } = useLocalization();
  const white = useTypedLumetraTheme().themeValueProvider.getColor('globalUiOpacityWhite');
  const { top, bottom } = useSafeAreaInsets();
  const corners = useInsetCorners(scaleWidth(24));
  const navigation = useQelNavigation();
  const motivation = useService('IMotivationService');
  const { selectedItem, isSwipeAnimationDisplayed } = useMotivationStore();
  const quotes = useDailyQuotes();
  const [indexInView, setIndexInView] = useState(0);
  const [shownAt] = useState(Date.now);
  useEffect(() => void logEvent(Events.MOTIVATION_CAROUSEL_DISPLAYED), []);

  const share = () =>
    navigation.navigate(Screens.MOTIVATION_SHARE_SCREEN, {
      referrerScreen: Screens.MOTIVATION_CAROUSEL_SCREEN,
      motivationTitle: quotes[indexInView] ?? quotes[0]!,
    });

  const logClosing = () => {
    const duration = Math.floor(TimeUnitConverter.millisecondsToSeconds(Date.now() - shownAt));
    logEvent(Events.MOTIVATION_CAROUSEL_CLOSED, { duration });
  };

  return (
    <LumetraContainer
      backgroundColor="black"
      style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}
    >
      <LumetraStatusBar barStyle="light-content" />
      <View style={styles.content}>
        <ThemePicture url={selectedItem.image} contentPosition={IN_LOW_WINDOW} style={corners} />
        <View style={[StyleSheet.absoluteFill, styles.centered]}>
          <LumetraSwiper
            loop
            disablePagination
            data={quotes}
            onScrollStart={() => !isSwipeAnimationDisplayed && motivation.setIsSwipeAnimationDisplayed(true)}
            onSnapToItem={setIndexInView}
            renderItem={({ item }) => (
              <View style={[styles.centered, styles.page, { height: SCREEN_HEIGHT - top - bottom }]}>
                <LumetraText variant="headline1" color={white} alignSelf="center" textAlign="center">
                  {localize(item)}
                </LumetraText>
              </View>
            )}
          />
        </View>
        <PictureHeader
          title={localize('motivationBanner_title_text')}
          onClose={logClosing}
          style={styles.header}
        />
        <View style={styles.footer}>
          {!isSwipeAnimationDisplayed && <SwipeHint />}
          <MotivationThemeAndShareButtonContainer
            size="large"
            onThemeChangePress={() => navigation.navigate(Screens.MOTIVATION_CHANGE_THEME_SCREEN)}
            onSharePress={share}
          />
        </View>
      </View>
    </LumetraContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flex: 1, justifyContent: 'space-between', overflow: 'hidden' },
  centered: { justifyContent: 'center' },
  page: { paddingHorizontal: scaleWidth(24) },
  header: { marginTop: scaleHeight(12) },
  footer: { marginHorizontal: scaleWidth(24), marginBottom: scaleHeight(24), pointerEvents: 'box-none' },
});
