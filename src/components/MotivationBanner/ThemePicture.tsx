import { Image, type ImageProps } from '@orlenta/platform';
import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface ThemePictureProps extends Pick<ImageProps, 'blurRadius' | 'contentPosition'> {
  /** Empty when there is no theme. */
  url: string;
  /** The picture has loaded or failed, or there is none. */
  onLoadEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Fills its parent. Until the picture is there, its background has the tone of the default theme, which everybody's first
 * start downloads, and keeps a white quote readable.
 */
export function ThemePicture({ url, onLoadEnd, style, ...look }: ThemePictureProps) {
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
          {...look}
          style={styles.picture}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' }, picture: { flex: 1 } });
