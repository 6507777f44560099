import { LumetraEmojiIcon, LumetraEmojis } from '@orlenta/lumetra';
import { FlatList, Text, View } from 'react-native';

/** Every emoji key, one row each, to scroll through. */
export default function Emoji() {
  return (
    <FlatList
      data={Object.keys(LumetraEmojis)}
      keyExtractor={(key) => key}
      renderItem={({ item: key }) => (
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 12, padding: 8 }}>
          <LumetraEmojiIcon emoji={LumetraEmojis[key]} size="massive" />
          <LumetraEmojiIcon emoji={LumetraEmojis[key]} />
          <LumetraEmojiIcon emoji={LumetraEmojis[key]} size="small" />
          <Text>{key}</Text>
        </View>
      )}
    />
  );
}
