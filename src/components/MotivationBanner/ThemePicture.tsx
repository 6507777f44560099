import { Image } from '@orlenta/platform';
import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface ThemePictureProps {
  /** Empty when there is no theme. */
  url: string;
  /** The picture has loaded or failed, or there is none. */
  onLoadEnd?: () => void;
  blurRadius?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Fills its parent. Until the picture is there, its background has the tone of the default theme, which everybody's first
 * start downloads, and keeps a white quote readable.
 */
export function ThemePicture({ url, onLoadEnd, blurRadius, style }: ThemePictureProps) {
  const backgroundColor = useTypedLumetraTheme().themeValueProvider.getColor('royalPurple');
  useEffect(() => {
    if (!url) onLoadEnd?.();
  }, [url, onLoadEnd]);
  return (
    <View style={[StyleSheet.absoluteFill, styles.frame, { backgroundColor }, style]}>
      {url !== '' && (
        <Image
          source={url}
          contentFit="cover"
          accessible={false}
          accessibilityLabel=""
          loading="eager"
          onLoadEnd={onLoadEnd}
          blurRadius={blurRadius}
          style={styles.picture}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' }, picture: { flex: 1 } });
