import { StyleSheet, View } from 'react-native';

import { useControlName } from '../components/controlName';
import { IcArrowRight, IcClose } from '../icons';
import { LumetraText, LumetraTouchable } from '../primitives';
import { useLumetraTheme } from '../provider/ThemeContext';
import { scaleHeight, scaleWidth } from '../scaling';
import type { CustomToastContent } from './toastMessages';

export interface LumetraCustomToasterProps extends CustomToastContent {
  onClose?: () => void;
}

/** The card of a custom message. Presses beside its control fall through to what lies beneath. */
export function LumetraCustomToaster({
  title,
  message,
  titleColor,
  descriptionColor,
  backgroundColor,
  Visual,
  variant,
  onClose,
  onGoToDetail,
}: LumetraCustomToasterProps) {
  const { themeValueProvider } = useLumetraTheme();
  const nameOf = useControlName();
  const iconColor = themeValueProvider.getColor('globalUiCoolGray800');
  return (
    <View pointerEvents="box-none" style={[styles.card, { backgroundColor }]}>
      <View pointerEvents="none">{Visual && <Visual />}</View>
      <View pointerEvents="none" style={styles.texts}>
        <LumetraText variant="headline3" color={titleColor} numberOfLines={1}>
          {title}
        </LumetraText>
        <LumetraText
          variant="footnote1Regular"
          color={descriptionColor}
          numberOfLines={2}
          margin={{ top: scaleHeight(4) }}
        >
          {message}
        </LumetraText>
      </View>
      {variant === 'close' && (
        <LumetraTouchable
          accessibilityLabel={nameOf('close')}
          opacity={0.8}
          hitSlop={5}
          onPress={onClose}
          style={styles.close}
        >
          <IcClose size="small" color={iconColor} />
        </LumetraTouchable>
      )}
      {variant === 'detail' && (
        <LumetraTouchable accessibilityLabel={title} opacity={0.8} hitSlop={5} onPress={onGoToDetail}>
          <IcArrowRight size="small" color={iconColor} />
        </LumetraTouchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    width: scaleWidth(327),
    padding: scaleWidth(8),
    borderRadius: scaleWidth(14),
  },
  texts: { flex: 1, marginHorizontal: scaleWidth(8) },
  close: { alignSelf: 'flex-start' },
});
