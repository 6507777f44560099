import { LumetraStories, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { useEffect, useEffectEvent, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';
import {
  DISCOVER_CATEGORY_ID_FOR_INSIGHTS,
  type DiscoverArticle,
  type DiscoverCategory,
} from '#/services/discover/queries';
import { useService } from '#/services/serviceLocator';

import { areFirstPicturesLoaded, cardsOf, isSeeAllButtonActive } from '../components/cards';
import { DiscoverCard } from '../components/DiscoverCard';
import { CARD_GAP } from '../components/PictureCard';
import { CategoryTitle } from './CategoryTitle';

interface DiscoverListComponentProps {
  data: DiscoverCategory[];
  onPress: (article: DiscoverArticle) => void;
  onSeeAllCategory: (category: DiscoverCategory) => void;
  /** Called once, when the first pictures of every category have loaded or there are none to wait for. */
  onImagesLoaded: () => void;
}

/** One heading and one row for each category of the feed. */
export function DiscoverListComponent({
  data,
  onPress,
  onSeeAllCategory,
  onImagesLoaded,
}: DiscoverListComponentProps) {
  const insights = useService('IInsightsService');
  const ringColor = useTypedLumetraTheme().themeValueProvider.getColor('habitOrange100');
  const pictures = useRef({ loaded: new Set<string>(), isReported: false });

  const reportIfLoaded = () => {
    if (pictures.current.isReported || !areFirstPicturesLoaded(data, pictures.current.loaded)) return;
    pictures.current.isReported = true;
    onImagesLoaded();
  };
  const onNewFeed = useEffectEvent(reportIfLoaded);
  useEffect(() => onNewFeed(), [data]);
  const onImageLoaded = (cardKey: string) => {
    pictures.current.loaded.add(cardKey);
    reportIfLoaded();
  };

  return (
    <View style={styles.list}>
      {data.map((category) => (
        <View key={category.id}>
          <CategoryTitle
            title={category.title}
            symbol={category.symbol}
            backgroundColor={category.backgroundColor}
            onSeeAll={isSeeAllButtonActive(category) ? () => onSeeAllCategory(category) : undefined}
          />
          {category.id === DISCOVER_CATEGORY_ID_FOR_INSIGHTS ? (
            <LumetraStories
              tag={insights.getCurrentTag()}
              gradientColors={[ringColor, ringColor]}
              isCloseButtonVisible={insights.getIsCloseButtonVisible()}
            />
          ) : (
            <FlatList
              horizontal
              showsHorizontalScrollIndicator={false}
              style={styles.strip}
              contentContainerStyle={styles.row}
              data={cardsOf(category.entities)}
              renderItem={({ item }) => (
                <View style={styles.cell}>
                  <DiscoverCard
                    card={item}
                    isWide={cardsOf(category.entities).length === 1}
                    onArticlePress={onPress}
                    onImageLoaded={onImageLoaded}
                  />
                </View>
              )}
            />
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { marginTop: scaleHeight(8) },
  // Room for the focus rings, which the list would cut off.
  strip: { marginVertical: -4 },
  row: { paddingVertical: 4, paddingStart: scaleWidth(24), paddingEnd: scaleWidth(8) },
  cell: { paddingEnd: CARD_GAP },
});
