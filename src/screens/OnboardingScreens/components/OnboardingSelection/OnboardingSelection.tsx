import { arrowKeys, LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useTypedLumetraTheme } from '#/hooks';

import { getCustomExitingAnimation, getSlideInAnimation, IN_BETWEEN_ANIMATION_DELAY } from './animations';
import OnboardingSelectionItem, { type OnboardingAnswer } from './OnboardingSelectionItem';
import { PageTitle } from '../PageTitle';

interface OnboardingSelectionProps {
  title: string;
  items: readonly OnboardingAnswer[];
  /** The stored answer; the list keeps none. */
  selectedItemId?: number;
  onPressItem: (itemId: number) => void;
  /** Called when the selection animation has ended and the page may move on. */
  onSelectItem: (itemId: number) => void;
  onboardingPagerDirection?: 'forward' | 'backward';
}

/** One question and its answers, of which the user selects one. */
export function OnboardingSelection({
  title,
  items,
  selectedItemId,
  onPressItem,
  onSelectItem,
  onboardingPagerDirection = 'forward',
}: OnboardingSelectionProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const isForward = onboardingPagerDirection === 'forward';
  return (
    <View role="radiogroup" aria-label={title} {...arrowKeys({ isChoosing: false })} style={styles.list}>
      <Animated.View
        entering={getSlideInAnimation(isForward)}
        exiting={getCustomExitingAnimation(0, isForward)}
        style={styles.title}
      >
        <PageTitle>
          <LumetraText
            variant="headline1"
            alignSelf="center"
            textAlign="center"
            color={themeValueProvider.getColor('globalUiCoolGray800')}
          >
            {title}
          </LumetraText>
        </PageTitle>
      </Animated.View>
      {items.map((item, index) => (
        <Animated.View
          key={item.itemId}
          entering={getSlideInAnimation(isForward).delay(index * IN_BETWEEN_ANIMATION_DELAY)}
          exiting={getCustomExitingAnimation(index, isForward)}
        >
          <OnboardingSelectionItem
            {...item}
            isSelected={selectedItemId === item.itemId}
            onPress={onPressItem}
            onSelectionCompleted={onSelectItem}
          />
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: scaleHeight(12), paddingHorizontal: scaleWidth(24) },
  title: { marginBottom: scaleHeight(12) },
});
