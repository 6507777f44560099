import type { QuizSummary } from '@orlenta/contract';
import {
  IcArrowRight,
  type LumetraMargin,
  LumetraStyleFormatter,
  LumetraText,
  useLocalization,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { Screens } from '#/constants/AppConstantsIndex';
import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';

import { PictureCard } from './PictureCard';

interface QuizItemCardProps {
  itemData: QuizSummary;
  margin?: LumetraMargin;
  onImageLoaded?: () => void;
  isWide?: boolean;
}

export function QuizItemCard({
  itemData: { id, title, listImageLink },
  margin,
  onImageLoaded,
  isWide,
}: QuizItemCardProps) {
  const { localize } = useLocalization();
  const { navigate } = useQelNavigation();
  const color = useTypedLumetraTheme().themeValueProvider.getColor('globalBrandVeloraBlue');
  return (
    <PictureCard
      image={listImageLink}
      title={title}
      isWide={isWide}
      onImageLoaded={onImageLoaded}
      onPress={() => navigate(Screens.QUIZ, { id })}
      style={LumetraStyleFormatter.formatMargin(margin)}
    >
      <View style={styles.action}>
        <LumetraText
          variant="ctaRegular"
          color={color}
          numberOfLines={1}
          adjustsFontSizeToFit
          flexShrink={1}
          alignSelf="center"
        >
          {localize('discoverScreen_testsSection_action_text')}
        </LumetraText>
        <IcArrowRight size="medium" color={color} />
      </View>
    </PictureCard>
  );
}

const styles = StyleSheet.create({
  action: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
