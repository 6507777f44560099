import { StyleSheet, View } from 'react-native';

import { IcChevronLeft, IcChevronRight, type LumetraIcon } from '../../../icons';
import { type LumetraMargin, LumetraPressable, LumetraStyleFormatter } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { useControlName } from '../../controlName';
import { AnimatableText } from './AnimatableText';

interface LumetraTimePeriodSwitcherProps {
  /** Shown between the arrows; cross-fades when it changes. */
  timePeriod: string;
  onBackPress?: () => void;
  onForwardPress?: () => void;
  disableBack?: boolean;
  disableForward?: boolean;
  margin?: LumetraMargin;
}

interface ArrowProps {
  Icon: LumetraIcon;
  name: string;
  disabled?: boolean;
  onPress?: () => void;
}

function Arrow({ Icon, name, disabled, onPress }: ArrowProps) {
  const { themeValueProvider } = useLumetraTheme();
  return (
    <LumetraPressable
      role="button"
      accessibilityLabel={name}
      hitSlop={10}
      disabled={disabled}
      onPress={onPress}
    >
      <Icon color={themeValueProvider.getColor(disabled ? 'globalUiCoolGray300' : 'globalUiCoolGray800')} />
    </LumetraPressable>
  );
}

/** Steps the period that a chart shows back and forward. */
export function LumetraTimePeriodSwitcher(props: LumetraTimePeriodSwitcherProps) {
  const { localize } = useLocalization();
  const nameOf = useControlName();
  return (
    <View style={[styles.row, LumetraStyleFormatter.formatMargin(props.margin)]}>
      <Arrow
        Icon={IcChevronLeft}
        name={nameOf('back')}
        disabled={props.disableBack}
        onPress={props.onBackPress}
      />
      <AnimatableText text={props.timePeriod} variant="headline3" />
      <Arrow
        Icon={IcChevronRight}
        name={localize('signUpScreen_next_button_text')}
        disabled={props.disableForward}
        onPress={props.onForwardPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: scaleWidth(20),
    paddingVertical: scaleHeight(24),
  },
});
