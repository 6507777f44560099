import { StyleSheet, View } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle } from 'react-native-reanimated';

import { LumetraPressable } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';
import { ChoiceContent } from '../choice/ChoiceContent';
import { useChoice } from '../choice/useChoice';
import type { ILumetraSelectionListItemProps } from '../selectionListItem';
import { LumetraToggle } from '../toggle';
import { LumetraCheckBox } from './LumetraCheckBox';
import { LumetraRadioButton } from './LumetraRadioButton';
import { useSelection } from './useSelection';

/** The props of a selection row; without a `type` the card shows a switch. */
export type LumetraListItemWithBorderProps = Omit<
  ILumetraSelectionListItemProps,
  'margin' | 'footnoteVisibleOnDisable' | 'leftIconOpacityOnDisable'
>;

export const designer = (theme: LumetraThemeValueProvider, disabled: boolean) => ({
  background: theme.getColor('listItemWithBorderBackgroundColor'),
  label: theme.getColor('listItemWithBorderLabelColor'),
  borders: [
    theme.getColor('listItemWithBorderDefaultBorderColor'),
    theme.getColor('listItemWithBorderSelectedBorderColor'),
  ],
  disabledOverlay: theme.getColor(disabled ? 'listItemWithBorderDisabledLayerColor' : 'transparent'),
});

export function Mark({ type, isSelected = false, disabled }: LumetraListItemWithBorderProps) {
  if (type === 'checkbox') return <LumetraCheckBox isSelected={isSelected} />;
  if (type === 'radiobutton') return <LumetraRadioButton isSelected={isSelected} />;
  return <LumetraToggle isActive={isSelected} disabled={disabled} />;
}

/** A selectable card with a highlighted border while selected. */
export function LumetraListItemWithBorder(props: LumetraListItemWithBorderProps) {
  const { label, footnote, isSelected = false, disabled = false } = props;
  const { themeValueProvider } = useLumetraTheme();
  const { context, control } = useChoice(props, 'switch');
  const { borders, ...colors } = designer(themeValueProvider, disabled);
  const selection = useSelection(isSelected);
  const borderStyle = useAnimatedStyle(() => ({
    borderColor: interpolateColor(selection.get(), [0, 1], borders),
  }));

  return (
    <LumetraPressable {...control}>
      <Animated.View
        style={[
          styles.card,
          { backgroundColor: colors.background, paddingVertical: scaleHeight(footnote ? 12 : 16) },
          borderStyle,
        ]}
      >
        <ChoiceContent
          label={label}
          labelColor={colors.label}
          footnote={footnote}
          Icon={props.Icon}
          LabelIcon={props.LabelIcon}
          tag={props.renderTag?.(context)}
          mark={<Mark {...props} />}
        />
        <View
          testID="disabledLayer"
          style={[styles.disabledOverlay, { backgroundColor: colors.disabledOverlay }]}
        />
      </Animated.View>
    </LumetraPressable>
  );
}

const RADIUS = 13;
const BORDER = scaleWidth(2);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: scaleHeight(12),
    paddingHorizontal: scaleWidth(16),
    borderRadius: RADIUS,
    borderWidth: BORDER,
  },
  disabledOverlay: {
    position: 'absolute',
    top: -BORDER,
    bottom: -BORDER,
    start: -BORDER,
    end: -BORDER,
    borderRadius: RADIUS,
    pointerEvents: 'none',
  },
});
