import type { ComponentProps } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';

import { IcVeloraLogo } from '../../icons';
import { LumetraText } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import { RemoteImage } from '../remoteImage/RemoteImage';

export interface LumetraAchievementShareItemProps {
  backgroundColor?: ColorValue;
  imageUrl?: string;
  title?: string;
  subtitle?: string;
  /** The picture has loaded or failed. Capture the card only after that. */
  onImageLoaded?: () => void;
}

const VeloraTextLogo = (props: ComponentProps<typeof IcVeloraLogo>) => (
  <IcVeloraLogo color="#fff" width={scaleWidth(136)} height={scaleWidth(20)} {...props} />
);

/** The square card of a badge that is shared as a picture. */
export function LumetraAchievementShareItem({
  backgroundColor,
  imageUrl,
  title,
  subtitle,
  onImageLoaded,
}: LumetraAchievementShareItemProps) {
  const color = useLumetraTheme().themeValueProvider.getColor('white');
  const text = { color, alignSelf: 'center', textAlign: 'center', allowFontScaling: false } as const;
  return (
    <View style={[styles.card, { backgroundColor }]}>
      <RemoteImage url={imageUrl} onLoadEnd={onImageLoaded} style={styles.picture} />
      <LumetraText {...text} variant="headline1">
        {title}
      </LumetraText>
      <LumetraText {...text} variant="body2Regular" margin={{ top: scaleWidth(4) }}>
        {subtitle}
      </LumetraText>
      <View style={styles.logo}>
        <VeloraTextLogo color={color} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    aspectRatio: 1,
    alignItems: 'center',
    paddingVertical: scaleWidth(24),
    paddingHorizontal: scaleWidth(40),
  },
  picture: { width: scaleWidth(273), height: scaleWidth(182), marginBottom: scaleWidth(16) },
  logo: { marginTop: 'auto', opacity: 0.6 },
});
