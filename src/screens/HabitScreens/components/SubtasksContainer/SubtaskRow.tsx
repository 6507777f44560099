import {
  IcCircularMinus,
  type LumetraIcon,
  LumetraPressable,
  LumetraText,
  MAX_FONT_SIZE_MULTIPLIER,
  scaleHeight,
  scaleWidth,
} from '@orlenta/lumetra';
import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';

import { IS_RTL } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';
import { useFontStyle } from '#/hooks/useFontStyle';

interface SubtaskRowProps extends Omit<TextInputProps, 'value' | 'style'> {
  ref?: Ref<TextInput>;
  title: string;
  Icon: LumetraIcon;
  /** What a screen reader calls the button. */
  buttonName: string;
  onButtonPress: () => void;
}

/** A text field followed by an icon button. */
export function SubtaskRow({ ref, title, Icon, buttonName, onButtonPress, ...field }: SubtaskRowProps) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { lineHeight: _, ...font } = useFontStyle('body2Regular');
  return (
    <View style={styles.row}>
      <TextInput
        accessibilityLabel={field.placeholder}
        {...field}
        ref={ref}
        value={title}
        placeholderTextColor={getColor('globalUiCoolGray600')}
        maxFontSizeMultiplier={MAX_FONT_SIZE_MULTIPLIER}
        style={[font, styles.field, { color: getColor('textColor') }]}
      />
      <LumetraPressable
        accessibilityLabel={buttonName}
        hitSlop={{ top: 5, bottom: 5, right: 5 }}
        onPress={onButtonPress}
      >
        <Icon color={getColor('globalUiCoolGray800')} />
      </LumetraPressable>
    </View>
  );
}

/** Keeps the place of a removed sub-task, and shows which one it was. */
export function RemovedRow({ title }: { title: string }) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  return (
    <View aria-hidden style={styles.row}>
      <LumetraText
        variant="body2Regular"
        color={getColor('globalUiCoolGray400')}
        textDecorationLine="line-through"
        alignSelf="center"
        flexShrink={1}
        numberOfLines={1}
      >
        {title}
      </LumetraText>
      <IcCircularMinus opacity={0} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8), paddingVertical: scaleHeight(12) },
  field: {
    flex: 1,
    minWidth: 0,
    padding: 0,
    borderWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    textAlign: IS_RTL ? 'right' : 'left',
    writingDirection: IS_RTL ? 'rtl' : 'ltr',
  },
});
