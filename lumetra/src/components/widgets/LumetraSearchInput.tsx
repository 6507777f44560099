/*
 * Draws a search field as a text input with a magnifier laid over its start edge. The shared text
 * input hook supplies the input's props and styles, the text primitive supplies the font, and a
 * local focus flag picks the one colour that placeholder and magnifier share. Focus and blur go
 * first to the caller's callbacks and then to that flag.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { IcSearch } from '../../icons';
import { useLumetraText } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import { type ILumetraTextInputProps, useLumetraTextInput } from '../textInput/useLumetraTextInput';

export interface LumetraSearchInputProps extends Omit<
  ILumetraTextInputProps,
  'onFocus' | 'onBlur' | 'title'
> {
  onFocus?: () => void;
  onBlur?: () => void;
}

/** A one-line search field. Its magnifier and placeholder darken while it has the focus. */
export function LumetraSearchInput({ ref, ...props }: LumetraSearchInputProps) {
  const { themeValueProvider } = useLumetraTheme();
  const [isFocused, setIsFocused] = useState(false);
  const { textInputProps, customContainerStyle, textInputTextStyle } = useLumetraTextInput(props, ref, false);
  // Flattening merges the style into one object, whatever its nesting, so that single font values
  // can be read from it.
  const { fontFamily, fontSize, letterSpacing, color } = StyleSheet.flatten(
    useLumetraText({ variant: 'body2Regular' }).style,
  );
  const hintColor = themeValueProvider.getColor(isFocused ? 'textColor' : 'globalUiCoolGray400');
  const backgroundColor = themeValueProvider.getColor('globalUiCoolGray25');

  return (
    <View style={[styles.container, customContainerStyle]}>
      <TextInput
        role="searchbox"
        enterKeyHint="search"
        {...textInputProps}
        placeholderTextColor={hintColor}
        onFocus={() => {
          // The handler stands after the `textInputProps` spread and replaces any `onFocus` in it,
          // so the caller's callback has to be called by hand.
          props.onFocus?.();
          setIsFocused(true);
        }}
        onBlur={() => {
          props.onBlur?.();
          setIsFocused(false);
        }}
        style={[
          textInputTextStyle,
          styles.field,
          { fontFamily, fontSize, letterSpacing, color, backgroundColor },
        ]}
      />
      <View style={styles.icon}>
        <IcSearch size="small" color={hintColor} />
      </View>
    </View>
  );
}

/**
 * The text starts at 32, past the icon's start at 8 (before scaling). The icon takes no pointer
 * events, so a tap on it reaches the input beneath.
 */
const styles = StyleSheet.create({
  container: { justifyContent: 'center' },
  field: {
    height: scaleWidth(36),
    borderRadius: scaleWidth(10),
    paddingStart: scaleWidth(32),
    paddingEnd: scaleWidth(8),
    paddingVertical: 0,
    verticalAlign: 'middle',
  },
  icon: { position: 'absolute', start: scaleWidth(8), pointerEvents: 'none' },
});
