import {
  IcCircularChevronLeft,
  LumetraStatusBar,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useControlName,
  useToastsBelowHeader,
} from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LeaveScreen } from '#/components/LeaveScreen';
import { mirroredInRtl } from '#/components/mirroredInRtl';
import { useHighlightElement, WalkthroughTutorialStepId } from '#/components/WalkthroughTutorial';
import { Screens } from '#/constants/AppConstantsIndex';
import { useQelNavigation, useQelRoute, useTypedLumetraTheme } from '#/hooks';
import { textParam } from '#/navigation/linkParams';

import { cardsOf } from '../components/cards';
import { DiscoverCard } from '../components/DiscoverCard';
import { CARD_GAP, CARD_HEIGHT, CARD_WIDTH } from '../components/PictureCard';
import { RoundButton } from '../components/RoundButton';
import { CATEGORY_SKELETON } from '../skeletons';
import { useDiscoverScreenNavigation } from '../useDiscoverScreenNavigation';
import { useSkeleton } from '../useSkeleton';

const LIST_TOP = scaleHeight(24);
/** On both sides of the cards, because the list would cut off their focus rings. */
const RING_ROOM = 4;

/** Every card of one category, two to a row. */
export default function DiscoverCategoryDetailListScreen() {
  const { params } = useQelRoute<'DISCOVER_CATEGORY_DETAIL_LIST_SCREEN'>();
  const navigation = useQelNavigation();
  const { navigateArticleDetail } = useDiscoverScreenNavigation(Screens.DISCOVER_CATEGORY_DETAIL_LIST_SCREEN);
  const nameOf = useControlName();
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const insets = useSafeAreaInsets();
  useToastsBelowHeader('screen');

  const cards = cardsOf(params?.list);
  const title = textParam(params?.title);
  const rows = cards.flatMap((_card, index) => (index % 2 === 0 ? [cards.slice(index, index + 2)] : []));
  const [loadedKeys, setLoadedKeys] = useState<string[]>([]);
  const isLoading = useSkeleton(cards.every(({ key }) => loadedKeys.includes(key))) && cards.length > 0;
  const { viewRef } = useHighlightElement({
    stepId: WalkthroughTutorialStepId.ROUTINES,
    highlightOptions: { mode: 'rectangle', padding: scaleWidth(10), borderRadius: scaleWidth(16) },
    calculateLayout: ({ x, y, width }) => ({
      x: x + RING_ROOM,
      y: y + LIST_TOP,
      width: width - 2 * RING_ROOM,
      height: 2 * CARD_HEIGHT + CARD_GAP,
    }),
    isActive: cards.length > 0 && !isLoading,
  });

  // A link can't carry the list.
  if (!title && cards.length === 0) return <LeaveScreen />;

  return (
    // As on Discover: on white, the cards' captions would have no edge.
    <View style={[styles.fill, { backgroundColor: getColor('globalUiCoolGray25') }]}>
      <LumetraStatusBar />
      <View
        style={[
          styles.header,
          { backgroundColor: getColor('globalUiOpacityWhite'), paddingTop: insets.top || scaleHeight(12) },
        ]}
      >
        <RoundButton Icon={IcCircularChevronLeft} label={nameOf('back')} onPress={navigation.goBack} />
        <View accessible role="heading" style={styles.title}>
          <LumetraText variant="headline2" numberOfLines={1} alignSelf="center">
            {title}
          </LumetraText>
        </View>
      </View>
      <View ref={viewRef} testID="categoryCards" collapsable={false} tabIndex={-1} style={styles.cardArea}>
        <ScrollView
          showsVerticalScrollIndicator={false}
          scrollEnabled={!isLoading}
          style={isLoading && styles.hidden}
          contentContainerStyle={[styles.rows, { paddingBottom: insets.bottom + scaleHeight(68) }]}
        >
          {rows.map((row) => (
            <View key={row[0]!.key} style={styles.row}>
              {row.map((card) => (
                <DiscoverCard
                  key={card.key}
                  card={card}
                  onArticlePress={navigateArticleDetail}
                  onImageLoaded={(key) => setLoadedKeys((keys) => [...keys, key])}
                />
              ))}
            </View>
          ))}
        </ScrollView>
        {isLoading && (
          <View
            role="progressbar"
            aria-label={nameOf('loading')}
            style={[StyleSheet.absoluteFill, styles.rows, mirroredInRtl]}
          >
            <LottieAnimation
              source={CATEGORY_SKELETON.asset}
              style={{ aspectRatio: CATEGORY_SKELETON.aspectRatio }}
            />
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scaleWidth(24),
    paddingBottom: scaleHeight(12),
    boxShadow: `0 ${scaleWidth(4)}px ${scaleWidth(4)}px rgba(36, 46, 66, 0.06)`,
  },
  title: { flex: 1, marginEnd: scaleWidth(32) },
  cardArea: {
    flex: 1,
    alignSelf: 'center',
    width: 2 * (CARD_WIDTH + RING_ROOM) + CARD_GAP,
    overflow: 'hidden',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  hidden: { opacity: 0 },
  rows: { paddingTop: LIST_TOP, paddingHorizontal: RING_ROOM, gap: CARD_GAP },
  row: { flexDirection: 'row', gap: CARD_GAP },
});
