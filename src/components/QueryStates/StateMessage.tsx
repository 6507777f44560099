import { LiveRegion, LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

export interface StateMessageProps {
  text: string;
  /** Shown above the text. */
  picture?: ReactNode;
  /** Shown below the text, such as a button. */
  children?: ReactNode;
  /** A screen reader says it as soon as it appears. */
  isAlert?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A message in the middle of the space that a screen's content would fill. */
export function StateMessage({ text, picture, children, isAlert, style }: StateMessageProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    <LiveRegion text={text} isAlert={isAlert} style={[styles.message, style]}>
      {picture}
      <LumetraText
        variant="body2SemiBold"
        alignSelf="center"
        textAlign="center"
        color={themeValueProvider.getColor('globalUiCoolGray600')}
      >
        {text}
      </LumetraText>
      {children && <View style={styles.actions}>{children}</View>}
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  message: {
    flexGrow: 1,
    minHeight: scaleHeight(178),
    marginTop: scaleHeight(24),
    paddingHorizontal: scaleWidth(24),
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleHeight(16),
  },
  actions: { flexDirection: 'row' },
});
