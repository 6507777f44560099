import { systemName } from '@orlenta/platform';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';

import { IcCircularChevronLeft, IcCircularClose } from '../../icons';
import { LumetraPressable, LumetraText } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';
import { useToastsBelowHeader } from '../../toaster/toastPlace';
import { useControlName } from '../controlName';
import { LumetraDivider } from '../divider';
import { ModalTitle } from '../modal/ModalTitle';

export interface LumetraModalHeaderProps {
  /** Also the enclosing modal's name for screen readers. */
  title?: string;
  /** Drawn at the start of the bar, in place of the back button. */
  headerLeft?: ReactNode;
  /** Drawn at the end of the bar, in place of the close button. */
  headerRight?: ReactNode;
  /** A colour, not a key of the theme. */
  backgroundColor?: ColorValue;
  /** Shows a back button. */
  onBackPress?: () => void;
  /** Shows a close button. */
  onClosePress?: () => void;
  /** No shadow under the bar. */
  disableShadow?: boolean;
  /** Colour of the line that Android shows under the bar. */
  dividerColor?: ColorValue;
  /** The height of what toasts must leave free below the bar. */
  heightFreeOfToasts?: number;
  /** Merged last onto the bar. */
  containerStyle?: StyleProp<ViewStyle>;
}

const isIos = systemName === 'ios';

/** A slot's width includes the padding around its button; the title may use this much of it. */
const SLOT_OVERLAP = scaleWidth(12);

const designer = (theme: LumetraThemeValueProvider) => ({
  title: theme.getColor('navigationHeaderTitleColor'),
  buttonFill: theme.getColor('dividerColor'),
  buttonGlyph: theme.getColor('navigationBackButtonColor'),
  background: theme.getColor(isIos ? 'modalHeaderBackgroundColorIOS' : 'modalHeaderBackgroundColorAndroid'),
});

/** The title bar of a modal screen or a sheet. */
export function LumetraModalHeader({
  title,
  headerLeft,
  headerRight,
  backgroundColor,
  onBackPress,
  onClosePress,
  disableShadow = false,
  dividerColor,
  heightFreeOfToasts,
  containerStyle,
}: LumetraModalHeaderProps) {
  const { themeValueProvider } = useLumetraTheme();
  const nameOf = useControlName();
  useToastsBelowHeader('modal', heightFreeOfToasts);
  const colors = designer(themeValueProvider);
  const [leftWidth, setLeftWidth] = useState(0);
  const [rightWidth, setRightWidth] = useState(0);
  // The same on both sides, so that the title stays centred.
  const titleMargin = Math.max(leftWidth - SLOT_OVERLAP, rightWidth - SLOT_OVERLAP, scaleWidth(16));
  const glyph = { size: 'large', color: colors.buttonGlyph, fillColor: colors.buttonFill } as const;

  const backButton = onBackPress && (
    <LumetraPressable accessibilityLabel={nameOf('back')} onPress={onBackPress} style={styles.backButton}>
      <IcCircularChevronLeft {...glyph} />
    </LumetraPressable>
  );
  const closeButton = onClosePress && (
    <LumetraPressable accessibilityLabel={nameOf('close')} onPress={onClosePress} style={styles.closeButton}>
      <IcCircularClose {...glyph} />
    </LumetraPressable>
  );

  return (
    <>
      <View
        style={[
          styles.bar,
          { backgroundColor: backgroundColor ?? colors.background, shadowOpacity: disableShadow ? 0 : 1 },
          containerStyle,
        ]}
      >
        <View style={{ marginHorizontal: titleMargin }}>
          <ModalTitle>
            <LumetraText
              headingLevel={1}
              variant="body1SemiBold"
              color={colors.title}
              alignSelf="center"
              textAlign="center"
              numberOfLines={1}
              adjustsFontSizeToFit
            >
              {title}
            </LumetraText>
          </ModalTitle>
        </View>
        <View
          style={[styles.slot, styles.left]}
          onLayout={({ nativeEvent }) => setLeftWidth(nativeEvent.layout.width)}
        >
          {headerLeft ?? backButton}
        </View>
        <View
          style={[styles.slot, styles.right]}
          onLayout={({ nativeEvent }) => setRightWidth(nativeEvent.layout.width)}
        >
          {headerRight ?? closeButton}
        </View>
      </View>
      {!isIos && <LumetraDivider bgColor={dividerColor} />}
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingVertical: scaleWidth(16),
    shadowColor: 'rgba(24, 49, 55, 0.06)',
    shadowOffset: { width: 0, height: 1 },
    shadowRadius: 4,
  },
  slot: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  left: { start: 0 },
  right: { end: 0 },
  backButton: {
    height: '100%',
    justifyContent: 'center',
    paddingHorizontal: scaleWidth(24),
    // Further out, the focus ring would leave the screen.
    outlineOffset: -2,
  },
  closeButton: {
    height: '100%',
    justifyContent: 'center',
    paddingHorizontal: scaleWidth(20),
    marginEnd: scaleWidth(4),
  },
});
