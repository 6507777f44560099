import { LumetraText, scaleWidth } from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface EmptyListMessageProps {
  picture?: ReactNode;
  title: string;
  description: string;
}

/** An empty list's message, in the middle of the space that the list would fill. */
export function EmptyListMessage({ picture, title, description }: EmptyListMessageProps) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  return (
    <View style={styles.message}>
      {picture && <View style={styles.picture}>{picture}</View>}
      <LumetraText variant="body2SemiBold" alignSelf="center" textAlign="center">
        {title}
      </LumetraText>
      <LumetraText
        variant="body2Regular"
        alignSelf="center"
        textAlign="center"
        color={getColor('globalUiCoolGray500')}
      >
        {description}
      </LumetraText>
    </View>
  );
}

const styles = StyleSheet.create({
  message: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleWidth(4),
    paddingVertical: scaleWidth(12),
    paddingHorizontal: scaleWidth(40),
  },
  picture: { marginBottom: scaleWidth(8) },
});
