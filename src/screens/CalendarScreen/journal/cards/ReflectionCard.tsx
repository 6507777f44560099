import {
  IcMore,
  type LocalizationKey,
  LumetraText,
  LumetraTouchable,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface ReflectionCardProps {
  title: LocalizationKey;
  onPress: () => void;
  /** Drawn behind the content. */
  background?: ReactNode;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The frame of a reflection's cards. The more button is part of the card, not a second control inside it. */
export function ReflectionCard({ title, onPress, background, style, children }: ReflectionCardProps) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  return (
    <LumetraTouchable opacity={0.7} onPress={() => onPress()} style={[styles.card, style]}>
      {background}
      <View style={styles.head}>
        <LumetraText
          variant="body2SemiBold"
          alignSelf="center"
          flexShrink={1}
          numberOfLines={1}
          adjustsFontSizeToFit
          limitLargeScaling
        >
          {localize(title)}
        </LumetraText>
        <View style={[styles.more, { backgroundColor: getColor('globalUiOpacityWhite') }]}>
          <IcMore size="small" color={getColor('globalUiCoolGray600')} />
        </View>
      </View>
      {children}
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  card: { padding: scaleWidth(16), borderRadius: scaleWidth(16), overflow: 'hidden' },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: scaleWidth(4) },
  more: {
    width: scaleWidth(24),
    height: scaleWidth(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleWidth(12),
  },
});
