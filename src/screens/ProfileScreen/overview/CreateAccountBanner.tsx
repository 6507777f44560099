import { IcArrowRight, LumetraPressable, LumetraText, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { Picture } from '#/components/Picture';
import { useTypedLumetraTheme } from '#/hooks';
import { SplashLogoImages } from '#/startup/SplashScreen/SplashLogoImages';

const PADDING = scaleWidth(12);
const ICON_SIZE = scaleWidth(40);
const GAP_BELOW = scaleWidth(24);

/** With the gap below it. */
export const BANNER_HEIGHT = ICON_SIZE + 2 * PADDING + GAP_BELOW;

export function CreateAccountBanner({
  onCreateAccountBannerPress,
}: {
  onCreateAccountBannerPress: () => void;
}) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  return (
    <LumetraPressable
      backgroundColor={getColor('globalUiCoolGray800')}
      tapBackgroundColor={getColor('globalUiCoolGray600')}
      onPress={onCreateAccountBannerPress}
      style={styles.banner}
    >
      <View style={styles.icon}>
        <Picture source={SplashLogoImages.orlentaIcon} size={ICON_SIZE} />
      </View>
      <View style={styles.texts}>
        <LumetraText variant="overlineSemiBold" color={getColor('globalUiOpacityWhite075')}>
          {localize('profileScreen_noAccount_banner_title_text')}
        </LumetraText>
        <LumetraText variant="body2SemiBold" color={getColor('white')}>
          {localize('profileScreen_noAccount_banner_description_text')}
        </LumetraText>
      </View>
      <IcArrowRight size="medium" color={getColor('white')} />
    </LumetraPressable>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleWidth(12),
    marginBottom: GAP_BELOW,
    paddingVertical: PADDING,
    paddingStart: PADDING,
    paddingEnd: scaleWidth(16),
    borderRadius: scaleWidth(16),
  },
  icon: { borderRadius: scaleWidth(10), overflow: 'hidden' },
  texts: { flex: 1 },
});
