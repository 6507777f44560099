import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LumetraMargin } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';

export interface LumetraFullScreenFrameProps {
  /** What the card shows. */
  children?: ReactNode;
  /** Space between the edges of the screen and the card. */
  frameMargin?: Pick<LumetraMargin, 'top' | 'bottom' | 'vertical'>;
  /** Lays the children over the whole frame, its margins too, instead of into the card. */
  absoluteContentContainer?: boolean;
}

const designer = (theme: LumetraThemeValueProvider) => ({
  backdrop: theme.getColor('fullScreenFrameBackdropColor'),
  card: theme.getColor('fullScreenFrameContentContainerBackgroundColor'),
});

/** A card that fills a dimmed screen. */
export function LumetraFullScreenFrame({
  children,
  frameMargin,
  absoluteContentContainer = false,
}: LumetraFullScreenFrameProps) {
  const { themeValueProvider } = useLumetraTheme();
  const colors = designer(themeValueProvider);
  return (
    <View
      style={[
        styles.frame,
        {
          paddingTop: frameMargin?.top,
          paddingBottom: frameMargin?.bottom,
          paddingVertical: frameMargin?.vertical,
          backgroundColor: colors.backdrop,
        },
      ]}
    >
      <View testID="childrenContainerComponent" style={[styles.card, { backgroundColor: colors.card }]}>
        {!absoluteContentContainer && children}
      </View>
      {absoluteContentContainer && (
        <View testID="childrenAbsoluteContainerComponent" style={StyleSheet.absoluteFill}>
          {children}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: scaleWidth(16) },
  card: {
    width: '100%',
    height: '100%',
    overflow: 'hidden',
    borderRadius: scaleWidth(14),
    boxShadow: `0px 1px ${scaleWidth(16)}px rgba(24, 49, 55, 0.04)`,
  },
});
