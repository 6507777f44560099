import {
  IcChevronLeft,
  IcClose,
  type LumetraIcon,
  LumetraModalHeader,
  LumetraText,
  LumetraTouchable,
  scaleWidth,
  useControlName,
} from '@orlenta/lumetra';
import { StyleSheet } from 'react-native';

import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';

import { useLoggingScreenData } from '../../useLoggingScreenData';

interface HeaderProps {
  /** The reflection's day by default. */
  title?: string;
  backButtonActive?: boolean;
  backgroundColor?: string;
  /** Shown instead of the close button. */
  rightButtonText?: string;
  onRightButton: () => void;
}

/** The title bar of the reflection's screens. */
export function Header({
  title,
  backButtonActive = true,
  backgroundColor,
  rightButtonText,
  onRightButton,
}: HeaderProps) {
  const navigation = useQelNavigation();
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const nameOf = useControlName();
  const { getHeaderDateTitleText } = useLoggingScreenData();

  // The second tap of a double tap would leave the screen beneath too.
  const pressRightButton = () => navigation.isFocused() && onRightButton();

  return (
    <LumetraModalHeader
      title={title ?? getHeaderDateTitleText()}
      backgroundColor={backgroundColor ?? getColor('globalUiCoolGray25')}
      headerLeft={
        backButtonActive && (
          <RoundButton Icon={IcChevronLeft} name={nameOf('back')} onPress={navigation.goBack} />
        )
      }
      headerRight={
        rightButtonText ? (
          <LumetraTouchable opacity={0.6} hitSlop={12} onPress={pressRightButton} style={styles.edge}>
            <LumetraText variant="body2SemiBold" color={getColor('habitGreen100')}>
              {rightButtonText}
            </LumetraText>
          </LumetraTouchable>
        ) : (
          <RoundButton Icon={IcClose} name={nameOf('close')} onPress={pressRightButton} />
        )
      }
    />
  );
}

function RoundButton({ Icon, name, onPress }: { Icon: LumetraIcon; name: string; onPress: () => void }) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  return (
    <LumetraTouchable
      aria-label={name}
      opacity={0.6}
      hitSlop={8}
      onPress={onPress}
      style={[styles.edge, styles.circle, { backgroundColor: getColor('globalUiOpacityWhite') }]}
    >
      <Icon size="medium" color={getColor('textColor')} />
    </LumetraTouchable>
  );
}

const styles = StyleSheet.create({
  edge: { marginHorizontal: scaleWidth(24) },
  circle: { padding: scaleWidth(6), borderRadius: scaleWidth(16) },
});
