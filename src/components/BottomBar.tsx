import { scaleHeight, scaleWidth, useScreenBottomDistance, VerticalGradient } from '@orlenta/lumetra';
import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

export interface BottomBarProps {
  buttonRef?: Ref<View>;
  /** The screen's background; white by default. */
  color?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Holds a screen's main button; the content fades out above it. */
export function BottomBar({ buttonRef, color, style, children }: BottomBarProps) {
  const white = useTypedLumetraTheme().themeValueProvider.getColor('globalUiOpacityWhite');
  const backgroundColor = color ?? white;
  const paddingBottom = useScreenBottomDistance();
  return (
    <View style={[{ backgroundColor, paddingBottom }, style]}>
      <View style={styles.fade}>
        <VerticalGradient
          stops={[
            [0, backgroundColor, 0],
            [1, backgroundColor],
          ]}
        />
      </View>
      <View ref={buttonRef} collapsable={false} style={styles.content}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fade: {
    position: 'absolute',
    top: -scaleHeight(22),
    start: 0,
    end: 0,
    height: scaleHeight(24),
    pointerEvents: 'none',
  },
  content: { marginHorizontal: scaleWidth(24) },
});
