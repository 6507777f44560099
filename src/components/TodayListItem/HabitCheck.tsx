import { IcCheckBold, LumetraTouchable, scaleWidth } from '@orlenta/lumetra';
import { type Insets, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface HabitCheckProps {
  /** The accessibility label. */
  title: string;
  isCompleted: boolean;
  disabled?: boolean;
  tabIndex?: 0 | -1;
  hitSlop: number | Insets;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The round box that ticks a habit or one of its sub-tasks. */
export function HabitCheck({ title, isCompleted, style, ...props }: HabitCheckProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    <LumetraTouchable
      {...props}
      role="checkbox"
      aria-checked={isCompleted}
      accessibilityLabel={title}
      style={[
        styles.circle,
        { backgroundColor: themeValueProvider.getColor('globalUiOpacityWhite075') },
        style,
      ]}
    >
      {isCompleted && <IcCheckBold size="small" />}
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: scaleWidth(20),
    height: scaleWidth(20),
    borderRadius: scaleWidth(10),
    alignItems: 'center',
    justifyContent: 'center',
  },
});
