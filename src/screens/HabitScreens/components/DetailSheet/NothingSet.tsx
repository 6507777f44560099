import { LumetraEmojiIcon, LumetraEmojis, LumetraText, scaleHeight } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface NothingSetProps {
  /** A key of the emoji table. */
  emoji: string;
  text: string;
}

/** Stands where a sheet's wheels appear once its switch is on. */
export function NothingSet({ emoji, text }: NothingSetProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    <View style={styles.content}>
      <LumetraEmojiIcon emoji={LumetraEmojis[emoji]} size="large" />
      <LumetraText
        variant="body3Medium"
        alignSelf="center"
        color={themeValueProvider.getColor('globalUiCoolGray400')}
      >
        {text}
      </LumetraText>
    </View>
  );
}

const styles = StyleSheet.create({ content: { alignItems: 'center', gap: scaleHeight(8) } });
