import {
  LumetraStatusBar,
  LumetraText,
  SCREEN_HEIGHT,
  SCREEN_WIDTH,
  scaleHeight,
  scaleWidth,
  useControlName,
  useLocalization,
} from '@orlenta/lumetra';
import { useScrollToTop } from '@react-navigation/native';
import { Image } from '@orlenta/platform';
import { useRef, useState } from 'react';
import { ActivityIndicator, type LayoutRectangle, StyleSheet, View } from 'react-native';
import Animated, { clamp, useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { pictures } from '#/assets/pictures';
import { mirroredInRtl } from '#/components/mirroredInRtl';
import { EmptyView, QueryView } from '#/components/QueryStates';
import { SkeletonAnimation } from '#/components/SkeletonAnimation';
import { Screens } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';

import { useScrollOffset } from '../components/useScrollOffset';
import { useDiscoverScreenNavigation } from '../useDiscoverScreenNavigation';
import { AnimatedStickyHeader } from './AnimatedStickyHeader';
import { DiscoverBanner } from './DiscoverBanner';
import { DiscoverListComponent } from './DiscoverListComponent';
import { useDiscoverScreen } from './useDiscoverScreen';

export default function DiscoverScreen() {
  const { localize } = useLocalization();
  const nameOf = useControlName();
  const { themeValueProvider } = useTypedLumetraTheme();
  const paddingTop = useSafeAreaInsets().top || scaleHeight(8);
  const { feed, banner, skeleton, onImagesLoaded, onBannerImageLoaded } = useDiscoverScreen();
  const { navigateArticleDetail, navigateCategoryDetail } = useDiscoverScreenNavigation(Screens.DISCOVER);

  const scrollView = useRef<Animated.ScrollView>(null);
  useScrollToTop(scrollView);
  const { offset, scrollProps } = useScrollOffset();
  const [titleLayout, setTitleLayout] = useState<LayoutRectangle>();
  const scrolledAway = useAnimatedStyle(() => ({
    transform: [{ translateY: -clamp(offset.get(), 0, 2 * SCREEN_HEIGHT) }],
  }));

  return (
    <View style={[styles.screen, { backgroundColor: themeValueProvider.getColor('globalUiCoolGray25') }]}>
      <LumetraStatusBar />
      <Animated.View style={[styles.background, scrolledAway]}>
        <View style={[styles.screen, mirroredInRtl]}>
          <Image
            source={pictures.discoverBackground}
            accessibilityLabel=""
            contentPosition="top"
            style={styles.screen}
          />
        </View>
      </Animated.View>
      <Animated.ScrollView
        ref={scrollView}
        {...scrollProps}
        scrollEnabled={!skeleton}
        style={skeleton && styles.hidden}
        contentContainerStyle={{ paddingTop }}
      >
        <View style={styles.content}>
          <View onLayout={({ nativeEvent: { layout } }) => setTitleLayout((first) => first ?? layout)}>
            <LumetraText
              headingLevel={1}
              variant="headline1"
              margin={{ horizontal: scaleWidth(24), vertical: scaleHeight(8) }}
            >
              {localize('discoverScreen_title_text')}
            </LumetraText>
          </View>
          <DiscoverBanner mode={banner} onImageLoaded={onBannerImageLoaded} />
          <QueryView
            query={feed}
            skeleton={
              !skeleton && (
                <ActivityIndicator
                  aria-label={nameOf('loading')}
                  color={themeValueProvider.getColor('habitGreen100')}
                  style={styles.spinner}
                />
              )
            }
          >
            {(categories) => (
              <>
                <DiscoverListComponent
                  data={categories}
                  onPress={navigateArticleDetail}
                  onSeeAllCategory={navigateCategoryDetail}
                  onImagesLoaded={onImagesLoaded}
                />
                {categories.length === 0 && <EmptyView text={localize('discover_empty')} />}
              </>
            )}
          </QueryView>
        </View>
      </Animated.ScrollView>
      {skeleton ? (
        <SkeletonAnimation animation={skeleton} style={[StyleSheet.absoluteFill, { paddingTop }]} />
      ) : (
        titleLayout && (
          <AnimatedStickyHeader
            animationInfo={{
              animationBegin: titleLayout.y,
              animationEnd: titleLayout.y + titleLayout.height,
              animationProgress: offset,
            }}
          />
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  background: { position: 'absolute', width: SCREEN_WIDTH, height: SCREEN_HEIGHT },
  hidden: { opacity: 0 },
  content: { paddingBottom: scaleHeight(56) },
  spinner: { marginTop: scaleHeight(96) },
});
