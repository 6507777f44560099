import { LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { Image } from '@orlenta/platform';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThemePicture } from '#/components/MotivationBanner/ThemePicture';
import { useTypedLumetraTheme } from '#/hooks';
import { SplashLogoImages } from '#/startup/SplashScreen/SplashLogoImages';

import { SvgOrlentaText } from './drawings';

interface QuoteCardProps {
  ref: Ref<View>;
  text: string;
  pictureUrl: string;
  onPictureLoaded: () => void;
}

/** All that the shared picture shows: theme, quote and the product's name. */
export function QuoteCard({ ref, text, pictureUrl, onPictureLoaded }: QuoteCardProps) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const pillColor = getColor('globalUiOpacityWhite075');
  return (
    <View ref={ref} collapsable={false} style={styles.card}>
      <ThemePicture url={pictureUrl} onLoadEnd={onPictureLoaded} />
      <LumetraText
        variant="headline3"
        color={getColor('globalUiOpacityWhite')}
        alignSelf="center"
        textAlign="center"
        margin={{ horizontal: scaleWidth(16) }}
      >
        {text}
      </LumetraText>
      <View style={[styles.pill, { backgroundColor: pillColor, borderColor: pillColor }]}>
        <Image
          source={SplashLogoImages.orlentaIcon}
          accessible={false}
          accessibilityLabel=""
          style={styles.icon}
        />
        <SvgOrlentaText />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pill: {
    position: 'absolute',
    bottom: scaleHeight(16),
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(4),
    padding: scaleWidth(4),
    borderRadius: scaleWidth(7),
    borderWidth: 1,
  },
  icon: { width: scaleWidth(16), height: scaleWidth(16), borderRadius: scaleWidth(3.5) },
});
