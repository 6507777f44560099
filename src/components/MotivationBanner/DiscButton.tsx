import { type LumetraColorKey, LumetraPressable, scaleWidth } from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

export type DiscButtonSize = 'small' | 'large';

interface DiscButtonProps {
  label: string;
  size: DiscButtonSize;
  color: LumetraColorKey;
  onPress: () => void;
  children: ReactNode;
}

const SIDES = { small: scaleWidth(24), large: scaleWidth(32) };

/** An icon on a disc, over a theme's picture. */
export function DiscButton({ label, size, color, onPress, children }: DiscButtonProps) {
  const backgroundColor = useTypedLumetraTheme().themeValueProvider.getColor(color);
  return (
    <LumetraPressable
      accessibilityLabel={label}
      hitSlop={scaleWidth(10)}
      onPress={onPress}
      backgroundColor={backgroundColor}
      style={[styles.disc, { width: SIDES[size], height: SIDES[size] }]}
    >
      {children}
    </LumetraPressable>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', borderRadius: scaleWidth(16) },
});
