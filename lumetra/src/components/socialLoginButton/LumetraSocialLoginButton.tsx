import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LumetraStyleFormatter, LumetraText, LumetraTouchable, type LumetraMargin } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleHeight, scaleWidth } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';
import { ButtonSpinner } from '../button/ButtonParts';

export interface LumetraSocialLoginButtonProps {
  title?: string;
  /** The provider's logo, drawn as it is. */
  icon?: ReactNode;
  /** Also called while `loading`; set `disabled` to stop presses. */
  onPress?: () => void;
  /** Shows a spinner in place of logo and title. */
  loading?: boolean;
  /** Ignores presses without changing the appearance. */
  disabled?: boolean;
  margin?: LumetraMargin;
}

const designer = (theme: LumetraThemeValueProvider) => ({
  borderColor: theme.getColor('socialLoginButtonBorderColor'),
  backgroundColor: theme.getColor('white'),
  contentColor: theme.getColor('socialLoginButtonTitleColor'),
  hiddenContentColor: theme.getColor('transparent'),
});

/** Signs in with another provider's account, or with e-mail. */
export function LumetraSocialLoginButton({
  title,
  icon,
  onPress,
  loading = false,
  disabled = false,
  margin,
}: LumetraSocialLoginButtonProps) {
  const { themeValueProvider } = useLumetraTheme();
  const { contentColor, hiddenContentColor, ...surface } = designer(themeValueProvider);
  return (
    <LumetraTouchable
      opacity={1}
      accessibilityRole="button"
      aria-busy={loading}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.button,
        LumetraStyleFormatter.formatMargin(margin),
        surface,
        themeValueProvider.getBorderStyle?.('socialLoginButtonBorderStyle'),
      ]}
    >
      <View style={{ opacity: loading ? 0 : 1 }}>{icon}</View>
      <LumetraText
        variant="ctaRegular"
        color={loading ? hiddenContentColor : contentColor}
        alignSelf="center"
        textAlign="center"
        flexShrink={1}
        margin={{ left: scaleWidth(8) }}
      >
        {title}
      </LumetraText>
      <ButtonSpinner isVisible={loading} color={contentColor} />
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: scaleHeight(12),
    borderWidth: 1,
    borderRadius: scaleWidth(8),
  },
});
