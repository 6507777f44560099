/*
 * Shows the server error screen with an illustration that fills its container. Pressing retry
 * switches it to its loading state, where it stays until the page is mounted again.
 */
import { LumetraServerConnectionErrorScreen } from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { pictures } from '#/assets/pictures';

export default function ServerError() {
  const [isLoading, setIsLoading] = useState(false);
  return (
    <LumetraServerConnectionErrorScreen
      illustration={
        <Image
          source={pictures.tiredStatement}
          contentFit="contain"
          accessibilityLabel=""
          style={StyleSheet.absoluteFill}
        />
      }
      isLoading={isLoading}
      onRetryPress={() => setIsLoading(true)}
    />
  );
}
