import { choiceControl, LumetraText, LumetraTouchable, scaleWidth } from '@orlenta/lumetra';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface DayToggleProps {
  label: string;
  /** What a screen reader says in place of the label. */
  name?: string;
  isSelected: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A day of the week or of the month on which a habit can repeat. */
export function DayToggle({ label, name, isSelected, onPress, style }: DayToggleProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    <LumetraTouchable
      {...choiceControl({ role: 'checkbox', isChosen: isSelected, onPress })}
      aria-label={name ?? label}
      opacity={0.6}
      style={[
        styles.day,
        { backgroundColor: themeValueProvider.getColor(isSelected ? 'habitGreen100' : 'globalUiCoolGray25') },
        style,
      ]}
    >
      <LumetraText
        variant="footnote1SemiBold"
        alignSelf="center"
        numberOfLines={1}
        allowFontScaling={false}
        color={themeValueProvider.getColor(isSelected ? 'globalUiOpacityWhite' : 'globalUiCoolGray400')}
      >
        {label}
      </LumetraText>
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  day: {
    minWidth: scaleWidth(30),
    height: scaleWidth(30),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleWidth(8),
  },
});
