import { Image } from '@orlenta/platform';
import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

interface ThemePictureProps {
  /** Empty when there is no theme. */
  url: string;
  /** The picture has loaded or failed, or there is none. */
  onLoadEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Fills its parent. Its dark background keeps a white quote readable while the picture is missing. */
export function ThemePicture({ url, onLoadEnd, style }: ThemePictureProps) {
  const backgroundColor = useTypedLumetraTheme().themeValueProvider.getColor('globalUiCoolGray600');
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
          style={styles.picture}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' }, picture: { flex: 1 } });
