import {
  LumetraContainer,
  LumetraStatusBar,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useSingleTask,
  VerticalGradient,
} from '@orlenta/lumetra';
import { captureView, systemName } from '@orlenta/platform';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ThemePicture } from '#/components/MotivationBanner/ThemePicture';
import { useDailyQuotes } from '#/components/MotivationBanner/useDailyQuotes';
import { Events } from '#/constants/events';
import { SocialShareMethod } from '#/constants/SocialShareMethod';
import { useQelRoute } from '#/hooks';
import { textParam } from '#/navigation/linkParams';
import { logEvent } from '#/services/events/logEvent';
import { AffirmationTitles } from '#/services/motivation/AffirmationTitles';
import { resolveService } from '#/services/serviceLocator';
import { useMotivationStore } from '#/stores';
import { pictureLoad } from '#/utilities/pictureLoad';

import { PictureHeader } from '../PictureHeader';
import { QuoteCard } from './QuoteCard';
import { SHARERS, type ShareTarget } from './shareTargets';
import { ShareTargetSheet } from './ShareTargetSheet';

const INTO_WHITE = [
  [0, 'rgba(255, 255, 255, 0)'],
  [1, 'rgba(255, 255, 255, 1)'],
] as const;

/** Takes the details out of the background, which the card would cut through. */
const BACKGROUND_BLUR = 16;

export default function ShareMotivationScreen() {
  const { localize } = useLocalization();
  const { top } = useSafeAreaInsets();
  const { params } = useQelRoute<'MOTIVATION_SHARE_SCREEN'>();
  const dailyQuotes = useDailyQuotes();
  const quote = AffirmationTitles.find((key) => key === params?.motivationTitle) ?? dailyQuotes[0]!;
  const theme = useMotivationStore((state) => state.selectedItem);
  const card = useRef<View>(null);
  const [picture] = useState(pictureLoad);
  const { run } = useSingleTask();

  async function share({ method }: ShareTarget): Promise<boolean> {
    await picture.wait();
    if (!card.current) return false;
    const imageUrl = await captureView(card.current).catch((error: unknown) =>
      resolveService('ICrashlyticsService').recordError(error, 'ShareMotivationScreen.capture'),
    );
    if (!imageUrl) return false;
    await new SHARERS[method](imageUrl).share();
    logEvent(Events.MOTIVATION_SHARED, {
      page: textParam(params?.referrerScreen),
      platform: SocialShareMethod[method],
      affirmationKey: quote,
      imageId: theme.id,
    });
    return true;
  }

  return (
    <LumetraContainer style={styles.screen}>
      <LumetraStatusBar barStyle="light-content" />
      <View style={styles.background}>
        <ThemePicture url={theme.image} blurRadius={BACKGROUND_BLUR} style={styles.backgroundPicture} />
        <VerticalGradient stops={INTO_WHITE} />
      </View>
      <PictureHeader
        title={localize('motivationShareScreen_topBar_text')}
        // Without a status bar, the close button keeps the place that it has on the carousel.
        style={{ marginTop: (top || scaleHeight(8)) + scaleHeight(4) }}
      />
      <View style={styles.cardArea}>
        <QuoteCard
          ref={card}
          text={localize(quote)}
          pictureUrl={theme.image}
          onPictureLoaded={picture.onLoaded}
        />
      </View>
      <ShareTargetSheet onPress={(target) => void run(() => share(target))} />
    </LumetraContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  background: { position: 'absolute', top: 0, start: 0, end: 0, height: scaleHeight(574) },
  // Rounding would otherwise leave a line of the picture under the gradient's white end.
  backgroundPicture: { bottom: 1 },
  // Only here: the shared picture itself keeps its corners.
  cardArea: {
    flex: 1,
    borderRadius: scaleWidth(24),
    overflow: 'hidden',
    marginTop: scaleHeight(20),
    marginBottom: scaleHeight(27),
    marginHorizontal: scaleWidth(systemName === 'ios' ? 45 : 30),
    pointerEvents: 'none',
  },
});
