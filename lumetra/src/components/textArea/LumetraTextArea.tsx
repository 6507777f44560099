import { StyleSheet, TextInput, View, type DimensionValue } from 'react-native';

import { LumetraText } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';
import type { ILumetraTextInputProps } from '../textInput';
import { TextInputDisabledOverlay } from '../textInput/TextInputDisabledOverlay';
import { TextInputFrame } from '../textInput/TextInputFrame';
import { useLumetraTextInput } from '../textInput/useLumetraTextInput';

export interface LumetraTextAreaProps extends ILumetraTextInputProps {
  /** A length, or a percentage of the parent such as "100%". */
  height?: DimensionValue;
  /** Draws a red frame around the area. */
  hasError?: boolean;
}

const designer = (theme: LumetraThemeValueProvider) => ({
  background: theme.getColor('textInputBackgroundColor'),
  title: theme.getColor('textInputTitleColor'),
  error: theme.getColor('globalUiSystemError'),
  focus: theme.getColor('buttonPrimaryDefaultBackgroundColor'),
});

/** A field for several lines of text. */
export function LumetraTextArea({ height, hasError, ...props }: LumetraTextAreaProps) {
  const { title, disabled } = props;
  const { themeValueProvider } = useLumetraTheme();
  const { textInputProps, customContainerStyle, textInputTextStyle, isFocused } = useLumetraTextInput(
    props,
    props.ref,
    true,
  );
  const colors = designer(themeValueProvider);

  return (
    <View
      style={[
        styles.box,
        { height: height || scaleWidth(120), backgroundColor: colors.background },
        customContainerStyle,
      ]}
    >
      {!!title && (
        <LumetraText variant="overlineRegular" color={colors.title}>
          {title}
        </LumetraText>
      )}
      <TextInput {...textInputProps} aria-invalid={hasError} style={[textInputTextStyle, styles.field]} />
      {isFocused && !hasError && <TextInputFrame color={colors.focus} width={1.5} />}
      {hasError && <TextInputFrame testID="textInputErrorLayer" color={colors.error} width={1} />}
      {disabled && <TextInputDisabledOverlay />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    borderRadius: scaleWidth(10),
    overflow: 'hidden',
    paddingVertical: scaleHeight(8),
    paddingHorizontal: scaleWidth(12),
  },
  field: {
    flex: 1,
    marginTop: scaleHeight(4),
    padding: 0,
    borderWidth: 0,
    textAlignVertical: 'top',
  },
});
