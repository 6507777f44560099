import { scaleHeight, scaleWidth, useScreenBottomDistance, VerticalGradient } from '@orlenta/lumetra';
import type { ReactNode, Ref } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

const FADE = [
  [0, 'rgba(255,255,255,0)'],
  [1, 'rgba(255,255,255,1)'],
] as const;

export interface BottomBarProps {
  buttonRef?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Holds a screen's main button; the content fades out above it. */
export function BottomBar({ buttonRef, style, children }: BottomBarProps) {
  const backgroundColor = useTypedLumetraTheme().themeValueProvider.getColor('globalUiOpacityWhite');
  const paddingBottom = useScreenBottomDistance();
  return (
    <View style={[{ backgroundColor, paddingBottom }, style]}>
      <View style={styles.fade}>
        <VerticalGradient stops={FADE} />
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
