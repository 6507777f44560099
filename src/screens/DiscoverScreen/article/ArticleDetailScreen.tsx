import {
  IcShare,
  LumetraButton,
  LumetraDivider,
  LumetraStatusBar,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useScreenBottomDistance,
} from '@orlenta/lumetra';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { LeaveScreen } from '#/components/LeaveScreen';
import { RetryView, Skeleton, SkeletonBlock } from '#/components/QueryStates';
import { useFinishWalkthroughIf, WalkthroughTutorialStepId } from '#/components/WalkthroughTutorial';
import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';
import { dateParam } from '#/navigation/linkParams';

import { TourBottomBar } from '../components/TourBottomBar';
import { useScrollOffset } from '../components/useScrollOffset';
import { ArticleDetailBody } from './ArticleDetailBody';
import { ArticleDetailHero } from './ArticleDetailHero';
import { ArticleDetailScreenHeader } from './ArticleDetailScreenHeader';
import { useArticleDetail } from './useArticleDetail';

const DIVIDER_MARGIN = { vertical: scaleHeight(24), horizontal: scaleWidth(24) };
const SKELETON_LINES = ['100%', '92%', '96%', '60%'] as const;

export default function ArticleDetailScreen() {
  const { localize } = useLocalization();
  const { themeValueProvider } = useTypedLumetraTheme();
  const navigation = useQelNavigation();
  const bottomDistance = useScreenBottomDistance();
  const { id, query, article, image, title, sharedElementId, share, openRoutine } = useArticleDetail();
  const scrollView = useRef<Animated.ScrollView>(null);
  const { offset, scrollProps } = useScrollOffset();
  const [isBodyShown, setIsBodyShown] = useState(false);
  useFinishWalkthroughIf(query.status !== 'loading' && !openRoutine);
  if (id === undefined || (query.status === 'failed' && query.isNotFound)) return <LeaveScreen />;

  const close = () => {
    // The hero's picture travels back into its card from the top of the screen.
    scrollView.current?.scrollTo({ y: 0, animated: false });
    navigation.goBack();
  };

  return (
    <View style={[styles.screen, { backgroundColor: themeValueProvider.getColor('globalUiOpacityWhite') }]}>
      <LumetraStatusBar />
      <ArticleDetailScreenHeader
        title={title ?? ''}
        scrollViewOffset={offset}
        onBackPress={close}
        onSharePress={share}
      />
      <Animated.ScrollView
        ref={scrollView}
        {...scrollProps}
        tabIndex={0}
        contentContainerStyle={{ paddingBottom: bottomDistance + (openRoutine ? scaleHeight(88) : 0) }}
      >
        <ArticleDetailHero
          imageUrl={image}
          title={title}
          subTitle={article?.subTitle}
          minReadMinutes={article?.minReadMinutes}
          publishedDate={dateParam(article?.publishedDate)}
          sharedElementId={sharedElementId}
          animatedScrollYValue={offset}
        />
        <LumetraDivider margin={DIVIDER_MARGIN} />
        {article && (
          <ArticleDetailBody
            content={article.content}
            title={title ?? ''}
            onShown={() => setIsBodyShown(true)}
          />
        )}
        {query.status === 'failed' && (
          <RetryView text={query.errorMessage} onRetry={query.retry} style={styles.retry} />
        )}
        {query.status !== 'failed' && !isBodyShown && (
          <Skeleton style={styles.skeleton}>
            {SKELETON_LINES.map((width) => (
              <SkeletonBlock key={width} width={width} height={scaleHeight(14)} />
            ))}
          </Skeleton>
        )}
        {share && isBodyShown && (
          <>
            <LumetraDivider margin={DIVIDER_MARGIN} />
            <LumetraButton
              variant="secondary"
              size="large"
              alignSelf="center"
              bgColor={themeValueProvider.getColor('globalUiCoolGray50')}
              title={localize('discoverScreen_article_shareButton_text')}
              Icon={IcShare}
              iconPosition="after-title"
              onPress={share}
            />
          </>
        )}
      </Animated.ScrollView>
      {openRoutine && (
        <TourBottomBar
          tourStep={{ stepId: WalkthroughTutorialStepId.ADD_TO_MY_ROUTINE_BUTTON, onPress: openRoutine }}
          style={styles.footer}
        >
          <LumetraButton
            size="large"
            title={localize('discoverScreen_article_addToRoutineButton_text')}
            onPress={openRoutine}
          />
        </TourBottomBar>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  retry: { marginTop: 0 },
  skeleton: { marginHorizontal: scaleWidth(24), gap: scaleHeight(12) },
  footer: { position: 'absolute', bottom: 0, start: 0, end: 0 },
});
