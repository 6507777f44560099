import { StyleSheet, View } from 'react-native';

import { LumetraPressable, LumetraStyleFormatter } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';
import { ChoiceContent } from '../choice/ChoiceContent';
import type { ILumetraSelectionListItemProps } from '../choice/types';
import { useChoice } from '../choice/useChoice';
import { SelectionMark } from './SelectionMark';

function designer(
  theme: LumetraThemeValueProvider,
  { disabled, footnoteVisibleOnDisable }: ILumetraSelectionListItemProps,
) {
  return {
    background: theme.getColor('selectionListItemBackgroundColor'),
    label: theme.getColor(
      footnoteVisibleOnDisable && disabled
        ? 'selectionListItemLeftIconInactiveColor'
        : 'selectionListItemLabelColor',
    ),
    footnote: theme.getColor(
      footnoteVisibleOnDisable ? 'selectionListItemFootnoteDarkColor' : 'selectionListItemFootnoteColor',
    ),
    disabledOverlay: theme.getColor(disabled ? 'selectionListItemDisabledLayerColor' : 'transparent'),
  };
}

/**
 * A selectable row. It is controlled: it shows the given selection and reports presses.
 *
 * @example
 * <LumetraSelectionListItem type="toggle" label={localize('reminders')} isSelected={isOn} onPress={flip} />
 */
export function LumetraSelectionListItem(props: ILumetraSelectionListItemProps) {
  const { label, footnote, type, isSelected = false, disabled = false } = props;
  const { themeValueProvider } = useLumetraTheme();
  const { context, control } = useChoice(props, 'button');
  const colors = designer(themeValueProvider, props);
  const tag = props.renderTag?.(context);
  const disabledOverlay = (
    <View
      testID="disabledLayer"
      style={[styles.disabledOverlay, { backgroundColor: colors.disabledOverlay }]}
    />
  );

  return (
    <LumetraPressable
      {...control}
      backgroundColor={colors.background}
      style={[
        styles.row,
        { paddingVertical: scaleHeight(tag ? 16 : footnote ? 12 : 20) },
        LumetraStyleFormatter.formatMargin(props.margin),
      ]}
    >
      {props.footnoteVisibleOnDisable && disabledOverlay}
      <ChoiceContent
        label={label}
        labelColor={colors.label}
        footnote={footnote}
        footnoteColor={colors.footnote}
        Icon={props.Icon}
        iconOpacity={disabled ? props.leftIconOpacityOnDisable : undefined}
        LabelIcon={props.LabelIcon}
        tag={tag}
        mark={<SelectionMark type={type} isSelected={isSelected} disabled={disabled} />}
      />
      {!props.footnoteVisibleOnDisable && disabledOverlay}
    </LumetraPressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  disabledOverlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
