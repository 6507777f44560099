import { IcArrowRight, LumetraPressable, LumetraText, scaleWidth, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { Picture } from '#/components/Picture';
import { useTypedLumetraTheme } from '#/hooks';
import { SplashLogoImages } from '#/startup/SplashScreen/SplashLogoImages';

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
        <Picture source={SplashLogoImages.orlentaIcon} size={scaleWidth(40)} />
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
    marginBottom: scaleWidth(24),
    paddingVertical: scaleWidth(12),
    paddingStart: scaleWidth(12),
    paddingEnd: scaleWidth(16),
    borderRadius: scaleWidth(16),
  },
  icon: { borderRadius: scaleWidth(10), overflow: 'hidden' },
  texts: { flex: 1 },
});
