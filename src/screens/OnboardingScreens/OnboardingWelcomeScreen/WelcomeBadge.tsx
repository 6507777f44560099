import { IcAppleColor, LumetraText, scaleHeight, scaleWidth } from '@orlenta/lumetra';
import { Platform, StyleSheet } from 'react-native';

import { IcAndroidColor } from '#/assets/illustrations/AppIllustrations';
import { IS_ANDROID } from '#/constants/AppConstantsIndex';
import { useTypedLumetraTheme } from '#/hooks';

import { LaurelWreath } from './LaurelWreath';

const PlatformLogo = IS_ANDROID ? IcAndroidColor : IcAppleColor;
const LOGO_SIZE = scaleWidth(14);

/** An award of the app. */
export function WelcomeBadge({ title }: { title: string }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  return (
    <LaurelWreath
      height={scaleHeight(52)}
      color={themeValueProvider.getColor('globalUiCoolGray200')}
      style={styles.wreath}
    >
      <LumetraText
        variant="illustrationTitle"
        alignSelf="center"
        textAlign="center"
        numberOfLines={2}
        adjustsFontSizeToFit
        allowFontScaling={false}
      >
        {title}
      </LumetraText>
      {/* The awards are those of a store, which a browser has not. */}
      {Platform.OS !== 'web' && <PlatformLogo width={LOGO_SIZE} height={LOGO_SIZE} />}
    </LaurelWreath>
  );
}

// Three badges share a row, so long titles have to shrink.
const styles = StyleSheet.create({ wreath: { flexShrink: 1, gap: scaleWidth(1) } });
