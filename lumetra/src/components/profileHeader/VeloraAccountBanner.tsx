import { type ColorValue, StyleSheet, View } from 'react-native';

import { IcArrowRight, IcLetterVLogo } from '../../icons';
import { type LumetraMargin, LumetraPressable, LumetraStyleFormatter, LumetraText } from '../../primitives';
import { useLocalization, useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';

interface VeloraAccountBannerProps {
  onPress?: () => void;
  margin?: LumetraMargin;
  backgroundColor?: ColorValue;
  tapBackgroundColor?: ColorValue;
  /** Applies to the logo. */
  width?: number;
  height?: number;
}

/** Invites the user to create a Velora account. */
export function VeloraAccountBanner({ margin, width, height, ...pressable }: VeloraAccountBannerProps) {
  const { getColor } = useLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  return (
    <LumetraPressable
      {...pressable}
      backgroundColor={pressable.backgroundColor ?? getColor('globalBrandVeloraBlue')}
      style={[styles.banner, LumetraStyleFormatter.formatMargin(margin ?? { bottom: scaleWidth(24) })]}
    >
      <IcLetterVLogo width={width} height={height} />
      <View style={styles.texts}>
        <LumetraText variant="overlineSemiBold" color={getColor('globalUiOpacityWhite075')}>
          {localize('profileScreen_banner_title_opt1_text')}
        </LumetraText>
        <LumetraText variant="body2SemiBold" color={getColor('white')}>
          {localize('profileScreen_banner_description_opt1_text')}
        </LumetraText>
      </View>
      <IcArrowRight size="small" color={getColor('white')} />
    </LumetraPressable>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: scaleWidth(16),
    borderRadius: scaleWidth(16),
  },
  texts: { flex: 1, marginHorizontal: scaleWidth(12) },
});
