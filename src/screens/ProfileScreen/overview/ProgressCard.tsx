import {
  LumetraParsedText,
  LumetraPressable,
  LumetraText,
  scaleWidth,
  useLumetraText,
} from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface ProgressCardProps {
  title: string;
  /** Text between asterisks is drawn small. Undefined while it is not known. */
  info?: string;
  icon?: () => ReactNode;
  onPress?: (info: string) => void;
}

export function ProgressCard({ title, info, icon, onPress }: ProgressCardProps) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const unit = useLumetraText({ variant: 'body3Regular', color: getColor('globalUiCoolGray400') });
  return (
    <View style={styles.place}>
      <LumetraPressable
        backgroundColor={getColor('globalUiCoolGray25')}
        tabIndex={onPress ? 0 : -1}
        onPress={onPress && info !== undefined ? () => onPress(info) : undefined}
        style={styles.card}
      >
        <LumetraText
          variant="footnote2SemiBold"
          color={getColor('globalUiCoolGray400')}
          numberOfLines={1}
          adjustsFontSizeToFit
        >
          {title}
        </LumetraText>
        <LumetraParsedText
          variant="headline2"
          parse={[
            { pattern: /\*(.*?)\*/, style: unit.style, renderText: (text) => text.replaceAll('*', '') },
          ]}
        >
          {info ?? '\u00a0'}
        </LumetraParsedText>
      </LumetraPressable>
      {icon && <View style={styles.icon}>{icon()}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1 },
  card: {
    flex: 1,
    minHeight: scaleWidth(62),
    justifyContent: 'center',
    paddingVertical: scaleWidth(8),
    paddingHorizontal: scaleWidth(12),
    borderRadius: scaleWidth(12),
  },
  icon: { position: 'absolute', top: scaleWidth(-8), end: scaleWidth(-6), transform: [{ rotate: '12deg' }] },
});
