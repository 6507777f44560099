import {
  LumetraEmojiIcon,
  LumetraEmojis,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolateColor,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { useTypedLumetraTheme } from '#/hooks';

import type { SummaryLevel } from './selectedAnswerToPointsMapper';

const HIGHLIGHT_MS = 750;

interface PersonalSummaryCardProps {
  title: string;
  /** A key of the emoji table. */
  icon: string;
  score: SummaryLevel;
  /** Milliseconds until a "could be better" card is highlighted. */
  animationDelay: number;
}

export function PersonalSummaryCard({ title, icon, score, animationDelay }: PersonalSummaryCardProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const couldBeBetter = score === 'CouldBeBetter';
  const highlight = useSharedValue(0);

  useEffect(() => {
    if (couldBeBetter) highlight.set(withDelay(animationDelay, withTiming(1, { duration: HIGHLIGHT_MS })));
  }, [animationDelay, couldBeBetter, highlight]);

  const white = themeValueProvider.getColor('globalUiOpacityWhite');
  const yellow = themeValueProvider.getColor('habitYellow100');
  const paleYellow = themeValueProvider.getColor('habitYellow10');
  const frameStyle = useAnimatedStyle(() => ({
    borderColor: interpolateColor(highlight.get(), [0, 1], [white, yellow]),
    backgroundColor: interpolateColor(highlight.get(), [0, 1], [white, paleYellow]),
    transform: [{ rotate: `${-highlight.get()}deg` }],
  }));
  return (
    <Animated.View style={[styles.card, frameStyle]}>
      <LumetraEmojiIcon emoji={LumetraEmojis[icon]} size="medium" />
      <View style={styles.title}>
        {/* Keyed to be fitted again when the chip beside it changes its width. */}
        <LumetraText key={score} variant="body1SemiBold" numberOfLines={1} adjustsFontSizeToFit>
          {title}
        </LumetraText>
      </View>
      <View
        style={[
          styles.chip,
          { backgroundColor: couldBeBetter ? yellow : themeValueProvider.getColor('habitGreen100') },
        ]}
      >
        <LumetraText
          variant="body3SemiBold"
          color={couldBeBetter ? themeValueProvider.getColor('globalUiCoolGray800') : white}
          numberOfLines={1}
          adjustsFontSizeToFit
        >
          {localize(
            couldBeBetter
              ? 'onboardingScreen_summary_levelChip_couldBeBetter_text'
              : 'onboardingScreen_summary_levelChip_great_text',
          )}
        </LumetraText>
        <LumetraEmojiIcon
          emoji={LumetraEmojis[couldBeBetter ? 'smileysConfused' : 'grinning']}
          size="small"
        />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    paddingVertical: scaleHeight(12),
    paddingHorizontal: scaleWidth(16),
    borderWidth: scaleWidth(2),
    borderRadius: scaleWidth(16),
  },
  title: { flex: 1 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(4),
    paddingVertical: scaleHeight(4),
    paddingHorizontal: scaleWidth(8),
    borderRadius: scaleWidth(12),
  },
});
