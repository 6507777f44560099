import {
  HeaderFade,
  IcCircularChevronLeft,
  IcCircularShare,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useControlName,
  useLocalization,
  useToastsBelowHeader,
} from '@orlenta/lumetra';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTypedLumetraTheme } from '#/hooks';

import { RoundButton } from '../components/RoundButton';
import { useHeaderFade } from '../components/useHeaderFade';
import { ARTICLE_DETAIL_HERO_IMAGE_SIZE as HERO_SIZE } from './HeroImage';

const FADE_LENGTH = 50;

interface ArticleDetailScreenHeaderProps {
  title: string;
  scrollViewOffset: SharedValue<number>;
  onBackPress: () => void;
  /** The share button is disabled without it. */
  onSharePress?: () => void;
}

/** Floats over the hero with its two buttons, and turns into a white title bar once the hero has scrolled away. */
export function ArticleDetailScreenHeader({
  title,
  scrollViewOffset,
  onBackPress,
  onSharePress,
}: ArticleDetailScreenHeaderProps) {
  const { localize } = useLocalization();
  const nameOf = useControlName();
  const white = useTypedLumetraTheme().themeValueProvider.getColor('globalUiOpacityWhite');
  const paddingTop = (useSafeAreaInsets().top || scaleHeight(8)) + scaleWidth(4);
  useToastsBelowHeader('screen');
  const { background, fadeIn } = useHeaderFade(scrollViewOffset, HERO_SIZE, HERO_SIZE + FADE_LENGTH);
  return (
    <Animated.View style={[styles.bar, { paddingTop }, background]}>
      <Animated.View style={[styles.fade, fadeIn]}>
        <HeaderFade color={white} />
      </Animated.View>
      <RoundButton Icon={IcCircularChevronLeft} label={nameOf('back')} onPress={onBackPress} />
      <Animated.View aria-hidden style={[styles.title, fadeIn]}>
        <LumetraText
          variant="body1SemiBold"
          textAlign="center"
          numberOfLines={1}
          adjustsFontSizeToFit
          width={scaleWidth(200)}
        >
          {title}
        </LumetraText>
      </Animated.View>
      <RoundButton
        Icon={IcCircularShare}
        label={localize('discoverScreen_article_shareButton_text')}
        onPress={onSharePress}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    start: 0,
    end: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scaleWidth(24),
    paddingBottom: scaleHeight(12),
  },
  fade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  title: { pointerEvents: 'none' },
});
