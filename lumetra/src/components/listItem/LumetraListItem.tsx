import { StyleSheet, View, type ColorValue } from 'react-native';

import type { LumetraIcon } from '../../icons';
import { LumetraPressable, LumetraStyleFormatter, LumetraText, type LumetraMargin } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import type { IconSize, LumetraFontVariant, LumetraThemeValueProvider } from '../../theme';

export interface LumetraListItemProps {
  label?: string;
  /** Text style; "body1Regular" by default. */
  labelVariant?: LumetraFontVariant;
  /** Colours are values, not keys of the theme; the theme's list colours by default. */
  labelColor?: ColorValue;
  disabledLabelColor?: ColorValue;
  /** Drawn before the label. */
  LeftIcon?: LumetraIcon;
  /** "default" by default. */
  leftIconSize?: IconSize;
  leftIconColor?: ColorValue;
  /** "start" keeps the icon beside the first line of a long label. */
  leftIconVerticalAlign?: 'center' | 'start';
  /** Short text before the right icon. */
  rightLabel?: string;
  /** Drawn at the end of the row. */
  RightIcon?: LumetraIcon;
  /** "default" by default. */
  rightIconSize?: IconSize;
  rightIconColor?: ColorValue;
  /** Draws everything in the disabled colour and stops presses. */
  disabled?: boolean;
  onPress?: () => void;
  margin?: LumetraMargin;
  /** Whether the texts follow the system's text size. */
  allowFontScaling?: boolean;
}

function designer(theme: LumetraThemeValueProvider, props: LumetraListItemProps) {
  if (props.disabled) {
    const disabled = theme.getColor('listItemDisabledColor');
    return {
      label: props.disabledLabelColor ?? disabled,
      leftIcon: disabled,
      rightLabel: disabled,
      rightIcon: disabled,
    };
  }
  return {
    label: props.labelColor ?? theme.getColor('listItemLabelColor'),
    leftIcon: props.leftIconColor ?? theme.getColor('listItemLeftIconDefaultColor'),
    rightLabel: theme.getColor('textInputPlaceholderColor'),
    rightIcon: props.rightIconColor ?? theme.getColor('listItemRightIconDefaultColor'),
  };
}

/**
 * A row of a settings list.
 *
 * @example
 * <LumetraListItem label={localize('language')} LeftIcon={IcLanguage} RightIcon={IcChevronRight} onPress={open} />
 */
export function LumetraListItem(props: LumetraListItemProps) {
  const {
    label,
    LeftIcon,
    leftIconVerticalAlign = 'center',
    rightLabel,
    RightIcon,
    allowFontScaling,
  } = props;
  const { themeValueProvider } = useLumetraTheme();
  const colors = designer(themeValueProvider, props);

  return (
    <LumetraPressable
      accessibilityRole="button"
      disabled={props.disabled}
      onPress={() => props.onPress?.()}
      style={[styles.row, LumetraStyleFormatter.formatMargin(props.margin)]}
    >
      <View style={styles.left}>
        {LeftIcon && (
          <View
            testID="listItemLeftIcon"
            style={leftIconVerticalAlign === 'start' ? styles.iconAtStart : styles.iconInMiddle}
          >
            <LeftIcon size={props.leftIconSize} color={colors.leftIcon as string} />
          </View>
        )}
        <LumetraText
          variant={props.labelVariant ?? 'body1Regular'}
          color={colors.label}
          alignSelf="center"
          flexShrink={1}
          allowFontScaling={allowFontScaling}
          margin={{ left: LeftIcon ? scaleWidth(8) : 0 }}
        >
          {label}
        </LumetraText>
      </View>
      <View style={styles.right}>
        {!!rightLabel && (
          <LumetraText
            variant="body2Regular"
            color={colors.rightLabel}
            alignSelf="center"
            numberOfLines={1}
            allowFontScaling={allowFontScaling}
            margin={{ right: scaleWidth(12) }}
          >
            {rightLabel}
          </LumetraText>
        )}
        {RightIcon && (
          <View testID="listItemRightIcon">
            <RightIcon size={props.rightIconSize} color={colors.rightIcon as string} />
          </View>
        )}
      </View>
    </LumetraPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // A minimum, because two lines of enlarged text need more height.
    minHeight: scaleHeight(64),
  },
  left: { flexDirection: 'row', flexShrink: 1 },
  iconAtStart: { alignSelf: 'flex-start', marginTop: scaleHeight(2) },
  iconInMiddle: { alignSelf: 'center' },
  right: { flexDirection: 'row', alignItems: 'center' },
});
