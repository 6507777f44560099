import type { ArticleDetail } from '@orlenta/contract';
import { LumetraText, scaleHeight, scaleWidth, useLocalization } from '@orlenta/lumetra';
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import Animated, { clamp, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { useTypedLumetraTheme } from '#/hooks';
import { localizeCount } from '#/localization/localizeCount';

import { ARTICLE_DETAIL_HERO_IMAGE_SIZE as SIZE, HeroImage } from './HeroImage';
import { SharedHeroImage } from './SharedHeroImage';

const DEFAULT_READ_MINUTES = 3;

interface ArticleDetailHeroProps extends Pick<ArticleDetail, 'title' | 'subTitle' | 'minReadMinutes'> {
  imageUrl?: string | null;
  publishedDate?: Date;
  sharedElementId?: string;
  animatedScrollYValue: SharedValue<number>;
}

/** The picture, which grows when the page is pulled beyond its top, and the titles under it. */
export function ArticleDetailHero({
  imageUrl,
  title,
  subTitle,
  minReadMinutes,
  publishedDate,
  sharedElementId,
  animatedScrollYValue,
}: ArticleDetailHeroProps) {
  const localization = useLocalization();
  const color = useTypedLumetraTheme().themeValueProvider.getColor('light40');
  const zoom = useAnimatedStyle(() => {
    const overscroll = clamp(-animatedScrollYValue.get(), 0, SIZE);
    return { transform: [{ scale: 1 + overscroll / SIZE }, { translateY: -overscroll / 2 }] };
  });

  return (
    <>
      <Animated.View style={zoom}>
        {sharedElementId ? (
          <SharedHeroImage id={sharedElementId} imageUrl={imageUrl} />
        ) : (
          <HeroImage imageUrl={imageUrl} />
        )}
      </Animated.View>
      <View style={styles.texts}>
        {!!title && (
          <View accessible role="heading">
            <LumetraText variant="headline1">{title}</LumetraText>
          </View>
        )}
        {!!subTitle && <LumetraText variant="body1Regular">{subTitle}</LumetraText>}
        {publishedDate && (
          <View style={styles.facts}>
            <LumetraText variant="footnote1Regular" color={color}>
              {localization.localizeNum(dayjs(publishedDate).format('LL'))}
            </LumetraText>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <LumetraText variant="footnote1Regular" color={color}>
              {localizeCount(
                'exploreScreen_articlesSection_duration_text',
                minReadMinutes ?? DEFAULT_READ_MINUTES,
                localization,
              )}
            </LumetraText>
          </View>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  texts: { marginTop: scaleHeight(22), marginHorizontal: scaleWidth(24), gap: scaleHeight(12) },
  facts: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8) },
  dot: { width: 3, height: 3, borderRadius: 1.5 },
});
