import { IcClose, LumetraText, scaleWidth, useControlName } from '@orlenta/lumetra';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { DiscButton } from '#/components/MotivationBanner/DiscButton';
import { useTypedLumetraTheme } from '#/hooks';

interface PictureHeaderProps {
  title: string;
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A white title and a close button, over a theme's picture. */
export function PictureHeader({ title, onClose, style }: PictureHeaderProps) {
  const nameOf = useControlName();
  const white = useTypedLumetraTheme().themeValueProvider.getColor('globalUiOpacityWhite');
  return (
    <View style={[styles.row, style]}>
      <View accessible role="heading" style={styles.title}>
        <LumetraText variant="body1SemiBold" color={white} alignSelf="center" textAlign="center">
          {title}
        </LumetraText>
      </View>
      <DiscButton size="large" color="globalUiOpacityWhite050" label={nameOf('close')} onPress={onClose}>
        <IcClose size="medium" />
      </DiscButton>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginHorizontal: scaleWidth(24) },
  title: { flex: 1, marginStart: scaleWidth(32) },
});
