import { useState } from 'react';
import { Platform, StyleSheet, TextInput, View, type ColorValue } from 'react-native';

import { IcHide, IcShow } from '../../icons';
import { LumetraPressable, LumetraText } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';
import { useControlName } from '../controlName';
import { TextInputDisabledOverlay } from './TextInputDisabledOverlay';
import { TextInputFrame } from './TextInputFrame';
import { useLumetraTextInput, type ILumetraTextInputProps } from './useLumetraTextInput';

export interface LumetraTextInputProps extends ILumetraTextInputProps {
  /** Hides the characters until the eye at the end of the field is pressed. */
  password?: boolean;
  /** Small text at the end of the field, such as a unit. A password field shows none. */
  suffix?: string;
  /** The theme's "textInputBackgroundColor" by default. */
  bgColor?: ColorValue;
}

const designer = (theme: LumetraThemeValueProvider, bgColor?: ColorValue) => ({
  background: bgColor ?? theme.getColor('textInputBackgroundColor'),
  title: theme.getColor('textInputTitleColor'),
  suffix: theme.getColor('textInputSuffixColor'),
  eye: theme.getColor('textTogglePassiveTitleColor'),
  focus: theme.getColor('buttonPrimaryDefaultBackgroundColor'),
});

/**
 * A field for one line of text.
 *
 * @example
 * <LumetraTextInput title={localize('email')} value={email} onChangeText={setEmail} keyboardType="email-address" />
 */
export function LumetraTextInput({ password, suffix, bgColor, ...props }: LumetraTextInputProps) {
  const { title, disabled } = props;
  const { themeValueProvider } = useLumetraTheme();
  const nameOf = useControlName();
  const [isPasswordVisible, setIsPasswordVisible] = useState(false);
  const { textInputProps, customContainerStyle, textInputTextStyle, isFocused } = useLumetraTextInput(
    props,
    props.ref,
    false,
  );
  const colors = designer(themeValueProvider, bgColor);
  const Eye = isPasswordVisible ? IcHide : IcShow;

  return (
    <View
      style={[
        styles.box,
        { backgroundColor: colors.background },
        themeValueProvider.getBorderStyle?.('textInputBorderStyle'),
        customContainerStyle,
        title ? styles.boxWithTitle : styles.boxWithoutTitle,
      ]}
    >
      {!!title && (
        <View style={styles.title}>
          <LumetraText variant="overlineRegular" color={colors.title}>
            {title}
          </LumetraText>
        </View>
      )}
      <TextInput
        {...textInputProps}
        secureTextEntry={!!password && !isPasswordVisible}
        style={[
          textInputTextStyle,
          styles.field,
          title ? styles.fieldWithTitle : styles.fieldWithoutTitle,
          password ? styles.fieldBesideEye : styles.fieldToEdge,
        ]}
      />
      {password && (
        <LumetraPressable
          accessibilityLabel={nameOf(isPasswordVisible ? 'hidePassword' : 'showPassword')}
          hitSlop={scaleWidth(12)}
          onPress={() => setIsPasswordVisible(!isPasswordVisible)}
          style={styles.eye}
        >
          <Eye size="medium" color={colors.eye} />
        </LumetraPressable>
      )}
      {!!suffix && !password && (
        <View style={[styles.suffix, { top: scaleWidth(title ? 34 : 14) }]}>
          <LumetraText testID="suffixText" variant="footnote1Regular" color={colors.suffix}>
            {suffix}
          </LumetraText>
        </View>
      )}
      {isFocused && <TextInputFrame color={colors.focus} width={1.5} />}
      {disabled && <TextInputDisabledOverlay />}
    </View>
  );
}

const styles = StyleSheet.create({
  // Clips the corners of the disabled overlay, which are less round.
  box: { borderRadius: scaleWidth(10), overflow: 'hidden' },
  boxWithTitle: { height: scaleWidth(60), justifyContent: 'flex-end' },
  boxWithoutTitle: { height: scaleWidth(40), justifyContent: 'center' },
  title: { position: 'absolute', top: scaleHeight(10), start: scaleWidth(12), pointerEvents: 'none' },
  field: { marginStart: scaleWidth(12), padding: 0, borderWidth: 0 },
  // In browsers the line height already adds space below the text.
  fieldWithTitle: { marginBottom: scaleWidth(Platform.OS === 'web' ? 6 : 8), paddingTop: scaleWidth(20) },
  fieldWithoutTitle: { flex: 1 },
  fieldBesideEye: { marginEnd: scaleWidth(40) },
  // Padding, so that a touch at the edge still reaches the field.
  fieldToEdge: { paddingEnd: scaleWidth(12) },
  eye: { position: 'absolute', end: 0, bottom: scaleWidth(10), marginHorizontal: scaleWidth(12) },
  suffix: { position: 'absolute', end: scaleWidth(10), pointerEvents: 'none' },
});
