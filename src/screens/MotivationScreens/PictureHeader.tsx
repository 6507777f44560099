import { IcClose, LumetraText, scaleWidth, useControlName, useToastsBelowHeader } from '@orlenta/lumetra';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { DiscButton } from '#/components/MotivationBanner/DiscButton';
import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';

interface PictureHeaderProps {
  title: string;
  /** Called once, before the screen closes. */
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A white title and a button that closes the screen, over a theme's picture. */
export function PictureHeader({ title, onClose, style }: PictureHeaderProps) {
  const nameOf = useControlName();
  const white = useTypedLumetraTheme().themeValueProvider.getColor('globalUiOpacityWhite');
  const navigation = useQelNavigation();
  useToastsBelowHeader('screen');

  const close = () => {
    // A second press while the screen slides out would close the screen beneath it.
    if (!navigation.isFocused()) return;
    onClose?.();
    navigation.goBack();
  };

  return (
    <View style={[styles.row, style]}>
      <View accessible role="heading" style={styles.title}>
        <LumetraText variant="body1SemiBold" color={white} alignSelf="center" textAlign="center">
          {title}
        </LumetraText>
      </View>
      <DiscButton size="large" color="globalUiOpacityWhite050" label={nameOf('close')} onPress={close}>
        <IcClose size="medium" />
      </DiscButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: scaleWidth(24) },
  title: { flex: 1, marginStart: scaleWidth(32) },
});
