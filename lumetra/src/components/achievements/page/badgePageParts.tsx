import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { IcCircularChevronLeft, IcCircularClose, IcSecurity } from '../../../icons';
import { LumetraPressable, LumetraText } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { useToastsBelowHeader } from '../../../toaster/toastPlace';
import { useControlName } from '../../controlName';
import { VerticalGradient } from '../../gradientFill/VerticalGradient';

export interface BadgeColors {
  startColor: string;
  endColor: string;
}

/** The gradient over the top half of the page. */
export function BadgeEarnedBackground({
  colors,
  BackgroundComponent,
}: {
  colors: BadgeColors;
  BackgroundComponent?: ReactNode;
}) {
  return (
    <View style={styles.background}>
      <VerticalGradient
        stops={[
          [0, colors.startColor],
          [1, colors.endColor],
        ]}
      />
      <View style={StyleSheet.absoluteFill}>{BackgroundComponent}</View>
    </View>
  );
}

export function AchievementsHeader({ variant, onBack }: { variant?: 'close' | 'back'; onBack?: () => void }) {
  const { getColor } = useLumetraTheme().themeValueProvider;
  const nameOf = useControlName();
  const { top } = useSafeAreaInsets();
  useToastsBelowHeader('screen');
  const isClose = variant === 'close';
  const Icon = isClose ? IcCircularClose : IcCircularChevronLeft;
  return (
    <LumetraPressable
      accessibilityLabel={nameOf(isClose ? 'close' : 'back')}
      hitSlop={scaleWidth(8)}
      onPress={onBack}
      style={[
        styles.headerButton,
        { marginTop: top + scaleHeight(16), alignSelf: isClose ? 'flex-end' : 'flex-start' },
      ]}
    >
      <Icon size="large" fillColor={getColor('white')} />
    </LumetraPressable>
  );
}

export function NoAchievementsFooter() {
  const { getColor } = useLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  return (
    <View style={styles.footer}>
      <IcSecurity size="medium" color={getColor('habitOrange100')} />
      <LumetraText
        variant="body2Medium"
        alignSelf="center"
        flexShrink={1}
        color={getColor('globalUiCoolGray500')}
      >
        {localize('achievementDetailScreen_inactive_text')}
      </LumetraText>
    </View>
  );
}

const styles = StyleSheet.create({
  background: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: '50%',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  headerButton: { marginHorizontal: scaleWidth(24) },
  footer: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleWidth(8),
    paddingHorizontal: scaleWidth(24),
  },
});
