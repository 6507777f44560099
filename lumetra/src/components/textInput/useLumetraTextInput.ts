import { isRightToLeft } from '@orlenta/platform';
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Platform, type TextInput, type TextInputProps, type TextStyle, type ViewStyle } from 'react-native';

import {
  LumetraStyleFormatter,
  MAX_FONT_SIZE_MULTIPLIER,
  useLumetraText,
  type LumetraMargin,
} from '../../primitives';
import { useLumetraTheme } from '../../provider';

export interface ILumetraTextInputRef {
  focus: () => void;
  blur: () => void;
  /** Sets the text of an uncontrolled field. */
  setNativeText: (text: string) => void;
}

/**
 * The props that all text fields share. Without a `value` the field is uncontrolled and reports through `onChangeText`.
 */
export interface ILumetraTextInputProps extends Omit<TextInputProps, 'style' | 'multiline'> {
  ref?: Ref<ILumetraTextInputRef>;
  /** A small label above the text. Also the screen-reader label, unless `accessibilityLabel` is set. */
  title?: string;
  /** Greys the field out and prevents focus. */
  disabled?: boolean;
  margin?: LumetraMargin;
}

/** The editing behaviour that all text fields share. */
export function useLumetraTextInput(
  props: ILumetraTextInputProps,
  ref: Ref<ILumetraTextInputRef> | undefined,
  multiline: boolean,
) {
  const { themeValueProvider } = useLumetraTheme();
  const field = useRef<TextInput>(null);
  const [ownText, setOwnText] = useState(props.defaultValue ?? '');
  const [isFocused, setIsFocused] = useState(false);

  useImperativeHandle(ref, () => ({
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
    setNativeText: setOwnText,
  }));

  const { title, disabled, margin, defaultValue: _, ref: __, ...native } = props;
  const textInputProps: TextInputProps & { ref: Ref<TextInput> } = {
    // Clearly lighter than what the user types, so that an empty field does not look filled in.
    placeholderTextColor: themeValueProvider.getColor('globalUiCoolGray400'),
    maxFontSizeMultiplier: MAX_FONT_SIZE_MULTIPLIER,
    underlineColorAndroid: 'transparent',
    ...native,
    ref: field,
    multiline,
    value: props.value ?? ownText,
    accessibilityLabel: props.accessibilityLabel ?? (title || props.placeholder),
    onChangeText: (text) => {
      setOwnText(text);
      props.onChangeText?.(text);
    },
    onFocus: (event) => {
      setIsFocused(true);
      props.onFocus?.(event);
    },
    onBlur: (event) => {
      setIsFocused(false);
      props.onBlur?.(event);
    },
    ...(disabled && { editable: false, tabIndex: -1, 'aria-disabled': true }),
  };

  const text = useLumetraText({
    variant: 'body1Regular',
    color: themeValueProvider.getColor('textInputColor'),
    alignSelf: 'stretch',
    // On phones a line height moves a single line off centre. Without one, browsers clip Arabic letters.
    ignoreLineHeight: !multiline && Platform.OS !== 'web',
  });
  const textInputTextStyle: TextStyle[] = [
    ...text.style,
    // Phones mirror the alignment of Text in right-to-left layouts, but not that of TextInput.
    { textAlign: isRightToLeft ? 'right' : 'left', outlineStyle: 'solid', outlineWidth: 0 },
  ];
  const customContainerStyle: ViewStyle = LumetraStyleFormatter.formatMargin(margin);

  return { textInputProps, customContainerStyle, textInputTextStyle, isFocused };
}
