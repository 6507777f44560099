import { LumetraEmojiIcon, LumetraEmojis, LumetraServerConnectionErrorScreen } from '@orlenta/lumetra';
import { useState } from 'react';

export default function ServerError() {
  const [isLoading, setIsLoading] = useState(false);
  return (
    <LumetraServerConnectionErrorScreen
      illustration={<LumetraEmojiIcon emoji={LumetraEmojis.} size="massive" />}
      isLoading={isLoading}
      onRetryPress={() => setIsLoading(true)}
    />
  );
}
