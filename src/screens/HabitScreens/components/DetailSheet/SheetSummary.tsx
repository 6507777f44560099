import { LumetraEmojiIcon, LumetraEmojis, LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface SheetSummaryProps {
  /** A key of the emoji table. */
  emoji: string;
  text: string;
  isStruckThrough?: boolean;
}

/** A one-line summary of the sheet's current values. */
export function SheetSummary({ emoji, text, isStruckThrough = false }: SheetSummaryProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    <View style={styles.line}>
      <LumetraEmojiIcon emoji={LumetraEmojis[emoji]} size="small" />
      <LumetraText
        variant="body3Medium"
        alignSelf="center"
        flexShrink={1}
        color={themeValueProvider.getColor('globalUiCoolGray400')}
        textDecorationLine={isStruckThrough ? 'line-through' : 'none'}
      >
        {text}
      </LumetraText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(4), marginTop: scaleHeight(16) },
});
