import { StyleSheet, View } from 'react-native';

import { IcArrowRight, IcPremium } from '../../icons';
import { LumetraStyleFormatter, LumetraText, LumetraTouchable, type LumetraMargin } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';
import { BannerBackground } from './BannerBackground';

export interface LumetraBannerProps {
  /** Small line above. */
  overlineText?: string;
  /** Larger line below. */
  bodyText?: string;
  onPress?: () => void;
  margin?: LumetraMargin;
}

const designer = (theme: LumetraThemeValueProvider) => ({
  icon: theme.getColor('bannerIconColor'),
  overline: theme.getColor('bannerOverlineTextColor'),
  body: theme.getColor('bannerBodyTextColor'),
});

/** A pressable promotional row on a gradient. */
export function LumetraBanner({ overlineText, bodyText, onPress, margin }: LumetraBannerProps) {
  const { themeValueProvider } = useLumetraTheme();
  const colors = designer(themeValueProvider);
  return (
    <View
      style={[
        styles.banner,
        LumetraStyleFormatter.formatMargin(margin),
        themeValueProvider.getShadow('bannerShadow'),
      ]}
    >
      <BannerBackground />
      <LumetraTouchable opacity={0.9} onPress={onPress} style={styles.row}>
        <IcPremium size="big" color={colors.icon} />
        <View style={styles.texts}>
          <LumetraText variant="overlineRegular" color={colors.overline}>
            {overlineText}
          </LumetraText>
          <LumetraText variant="body1SemiBold" color={colors.body}>
            {bodyText}
          </LumetraText>
        </View>
        <IcArrowRight size="small" color={colors.icon} />
      </LumetraTouchable>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { borderRadius: scaleWidth(13), overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: scaleWidth(16),
    paddingVertical: scaleWidth(12),
  },
  texts: { flex: 1, marginHorizontal: scaleWidth(12) },
});
