import type { ComponentType } from 'react';
import { StyleSheet, type ColorValue } from 'react-native';

import {
  LumetraPressable,
  LumetraStyleFormatter,
  LumetraText,
  type LumetraLayoutProps,
} from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';

export interface LumetraClickableLabelProps extends Omit<LumetraLayoutProps, 'bgColor'> {
  title?: string;
  /** The theme's "clickableLabelDefaultTextColor" by default. */
  color?: ColorValue;
  onPress?: () => void;
  /** Rendered after the title without props; the caller sets its size and colour. */
  TailIcon?: ComponentType;
  testID?: string;
}

/** A single line of text is too small a touch target. */
const HIT_SLOP = scaleWidth(10);

/**
 * A short text link, such as "see all" or "edit".
 *
 * @example
 * <LumetraClickableLabel title={localize('seeAll')} onPress={openAll} TailIcon={SmallArrow} />
 */
export function LumetraClickableLabel({
  title,
  color,
  onPress,
  TailIcon,
  testID,
  ...placement
}: LumetraClickableLabelProps) {
  const { themeValueProvider } = useLumetraTheme();
  return (
    <LumetraPressable
      testID={testID}
      accessibilityRole="button"
      hitSlop={HIT_SLOP}
      onPress={onPress}
      style={[styles.label, LumetraStyleFormatter.format(placement)]}
    >
      <LumetraText
        variant="ctaTextOnly"
        color={color ?? themeValueProvider.getColor('clickableLabelDefaultTextColor')}
        alignSelf="center"
        textAlign="center"
        margin={{ right: scaleWidth(4) }}
      >
        {title}
      </LumetraText>
      {TailIcon && <TailIcon />}
    </LumetraPressable>
  );
}

const styles = StyleSheet.create({ label: { flexDirection: 'row', alignItems: 'center' } });
