import type { HabitItem } from '@orlenta/contract';
import {
  LumetraPressable,
  LumetraText,
  IcEdit,
  IcFireworks,
  IcRemove,
  type LumetraColorKey,
  type LumetraIcon,
  scaleWidth,
  useLocalization,
  type LocalizationKey,
} from '@orlenta/lumetra';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useHighlightElement, WalkthroughTutorialStepId } from '#/components/WalkthroughTutorial';
import { IS_RTL } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';
import { BUTTON_WIDTH, SPACE_BETWEEN_BUTTONS } from '#/services/habits/records';

const CLOSED_WIDTH_REDUCTION = 14;

/** The card's rotation when the trailing panel is fully open. */
export const OPEN_TILT_DEGREES = IS_RTL ? 2 : -2;

interface ActionButtonProps {
  Icon: LumetraIcon;
  label: LocalizationKey;
  background: LumetraColorKey;
  color: LumetraColorKey;
  swipeProgress: SharedValue<number>;
  onPress: () => void;
}

function ActionButton({ Icon, label, background, color, swipeProgress, onPress }: ActionButtonProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const contentColor = themeValueProvider.getColor(color);
  const growth = useAnimatedStyle(() => ({
    width: interpolate(
      swipeProgress.get(),
      [0, 1],
      [BUTTON_WIDTH - CLOSED_WIDTH_REDUCTION, BUTTON_WIDTH],
      'clamp',
    ),
    opacity: interpolate(swipeProgress.get(), [0, 1], [0.2, 1], 'clamp'),
  }));
  return (
    <Animated.View style={growth}>
      <LumetraPressable
        onPress={onPress}
        backgroundColor={themeValueProvider.getColor(background)}
        style={styles.button}
      >
        <Icon color={contentColor} />
        <LumetraText
          variant="captionMiniBold"
          color={contentColor}
          alignSelf="center"
          numberOfLines={1}
          adjustsFontSizeToFit
        >
          {localize(label)}
        </LumetraText>
      </LumetraPressable>
    </Animated.View>
  );
}

interface TrailingActionsProps {
  swipeProgress: SharedValue<number>;
  onEditPress: () => void;
  onDeletePress: () => void;
  /** Attached to the panel's root view, so that it can be measured. */
  viewRef?: Ref<View>;
  /** Receives the card's tilt in degrees whenever the progress changes it. */
  onProgressChange?: (tilt: number) => void;
}

export function TodayListItemRightActionContainer({
  swipeProgress,
  onEditPress,
  onDeletePress,
  viewRef,
  onProgressChange,
}: TrailingActionsProps) {
  useAnimatedReaction(
    () => interpolate(swipeProgress.get(), [0, 1], [0, OPEN_TILT_DEGREES], 'clamp'),
    (tilt) => {
      if (onProgressChange) scheduleOnRN(onProgressChange, tilt);
    },
  );
  return (
    <View ref={viewRef} collapsable={false} style={[styles.panel, styles.trailing]}>
      <ActionButton
        Icon={IcEdit}
        label="todayScreen_taskList_edit_text_UC"
        background="globalUiCoolGray100"
        color="globalUiCoolGray400"
        swipeProgress={swipeProgress}
        onPress={onEditPress}
      />
      <ActionButton
        Icon={IcRemove}
        label="todayScreen_taskList_remove_text_UC"
        background="habitRed100"
        color="globalUiOpacityWhite"
        swipeProgress={swipeProgress}
        onPress={onDeletePress}
      />
    </View>
  );
}

/** The trailing panel, offered to the tour while `isActive` is set. */
export function HighlightedTrailingActions({
  isActive,
  ...props
}: TrailingActionsProps & { isActive: boolean }) {
  const { viewRef } = useHighlightElement({
    stepId: WalkthroughTutorialStepId.HABIT_ITEM_SWIPE,
    highlightOptions: { mode: 'rectangle', borderRadius: scaleWidth(24), padding: scaleWidth(8) },
    isActive,
  });
  return <TodayListItemRightActionContainer {...props} viewRef={viewRef} />;
}

interface LeadingActionsProps {
  item: HabitItem;
  swipeProgress: SharedValue<number>;
  onStickerPress: (habitId: string) => void;
}

export const TodayListItemLeftActionContainer = ({
  item,
  swipeProgress,
  onStickerPress,
}: LeadingActionsProps) => (
  <View style={[styles.panel, styles.leading]}>
    <ActionButton
      Icon={IcFireworks}
      label="todayScreen_taskList_sticker_text"
      background="globalUiCoolGray100"
      color="globalUiCoolGray400"
      swipeProgress={swipeProgress}
      onPress={() => item.id && onStickerPress(item.id)}
    />
  </View>
);

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    flexDirection: 'row',
    gap: SPACE_BETWEEN_BUTTONS,
  },
  leading: { start: scaleWidth(16) },
  trailing: { end: scaleWidth(16) },
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleWidth(4),
    paddingHorizontal: scaleWidth(6),
    borderRadius: scaleWidth(16),
    overflow: 'hidden',
  },
});
