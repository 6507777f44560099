import {
  LumetraButton,
  scaleHeight,
  scaleWidth,
  useLocalization,
  useScreenBottomDistance,
  VerticalGradient,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import type { OnboardingTabDisplay } from '#/constants/onboarding';
import { useTypedLumetraTheme } from '#/hooks';

/** The height of the gradient above the answer buttons. */
export const STATEMENT_FADE_HEIGHT = scaleHeight(32);

interface OnboardingStatementFooterProps {
  footerType: OnboardingTabDisplay['footerDisplayType'];
  isButtonLoading: boolean;
  /** The height of the pager's footer. The white area behind the buttons is at least as high. */
  footerHeight: number;
  /** Blocks a second press while the page change is pending. */
  isAnswered?: boolean;
  onAnswerButtonPress: (answer: boolean) => void;
}

/** "No" and "Yes", or a small "No" beside an invitation. */
export function OnboardingStatementFooter({
  footerType,
  isButtonLoading,
  footerHeight,
  isAnswered,
  onAnswerButtonPress,
}: OnboardingStatementFooterProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const bottomDistance = useScreenBottomDistance();
  const white = themeValueProvider.getColor('globalUiOpacityWhite');
  const isInvitation = footerType === 'sureLetsGo-no';
  const shared = { size: 'large', loading: isButtonLoading } as const;
  return (
    <View
      style={[
        styles.footer,
        { minHeight: footerHeight, paddingBottom: bottomDistance, backgroundColor: white },
        isAnswered && styles.noPointerEvents,
      ]}
    >
      <VerticalGradient
        stops={[
          [0, themeValueProvider.getColor('transparentWhite')],
          [1, white],
        ]}
        style={styles.fade}
      />
      <View style={isInvitation ? styles.smallAnswer : styles.answer}>
        <LumetraButton
          {...shared}
          {...(isInvitation && {
            bgColor: themeValueProvider.getColor('globalUiCoolGray50'),
            tapColor: themeValueProvider.getColor('globalUiCoolGray100'),
            color: themeValueProvider.getColor('globalUiCoolGray800'),
          })}
          title={localize('onboardingScreen_statement_opt_no_text')}
          onPress={() => onAnswerButtonPress(false)}
        />
      </View>
      <View style={styles.answer}>
        <LumetraButton
          {...shared}
          numberOfLines={1}
          adjustsFontSizeToFit
          title={localize(
            isInvitation
              ? 'onboardingScreen_statement_opt_cta_text'
              : 'onboardingScreen_statement_opt_yes_text',
          )}
          onPress={() => onAnswerButtonPress(true)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: scaleWidth(12),
    paddingHorizontal: scaleWidth(24),
  },
  noPointerEvents: { pointerEvents: 'none' },
  fade: {
    position: 'absolute',
    // Overlaps by one pixel to avoid a hairline gap.
    top: 1 - STATEMENT_FADE_HEIGHT,
    start: 0,
    end: 0,
    height: STATEMENT_FADE_HEIGHT,
  },
  answer: { flex: 1 },
  smallAnswer: { width: scaleWidth(98) },
});
