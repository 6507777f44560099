import { StyleSheet, View } from 'react-native';

import { LumetraPressable, LumetraStyleFormatter, LumetraText, type LumetraMargin } from '../../primitives';
import { useLumetraTheme } from '../../provider';
import { scaleWidth } from '../../scaling';
import type { LumetraThemeValueProvider } from '../../theme';
import { choiceControl } from '../choice/choiceControl';
import { arrowKeys } from '../choice/choiceKeys';

export type LumetraTextToggleId = string | number;

export interface LumetraTextToggleData {
  id: LumetraTextToggleId;
  label: string;
}

export interface LumetraTextToggleProps {
  /** The segments in their order. */
  data: readonly LumetraTextToggleData[];
  /** Without a match no segment is selected. */
  selectedId?: LumetraTextToggleId;
  /** Called with the pressed segment, also when it is selected already. */
  onPress?: (id: LumetraTextToggleId) => void;
  margin?: LumetraMargin;
}

const designer = (theme: LumetraThemeValueProvider) => ({
  strip: theme.getColor('textTogglePassiveBackgroundColor'),
  selected: {
    background: theme.getColor('textToggleActiveBackgroundColor'),
    title: theme.getColor('textToggleActiveTitleColor'),
  },
  others: { background: undefined, title: theme.getColor('textTogglePassiveTitleColor') },
});

/** A segmented control with text labels. */
export function LumetraTextToggle({ data, selectedId, onPress, margin }: LumetraTextToggleProps) {
  const { themeValueProvider } = useLumetraTheme();
  const colors = designer(themeValueProvider);
  return (
    <View
      role="radiogroup"
      {...arrowKeys()}
      style={[styles.strip, { backgroundColor: colors.strip }, LumetraStyleFormatter.formatMargin(margin)]}
    >
      {data.map(({ id, label }, index) => {
        const { background, title } = id === selectedId ? colors.selected : colors.others;
        return (
          <LumetraPressable
            key={id}
            {...choiceControl({ role: 'radio', isChosen: id === selectedId, onPress: () => onPress?.(id) })}
            backgroundColor={background}
            style={[styles.segment, index > 0 && styles.laterSegment]}
          >
            <LumetraText variant="overlineSemiBold" color={title}>
              {label}
            </LumetraText>
          </LumetraPressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: scaleWidth(2),
    borderRadius: scaleWidth(8.91),
  },
  segment: {
    paddingHorizontal: scaleWidth(8),
    paddingVertical: scaleWidth(4),
    borderRadius: scaleWidth(6.93),
  },
  laterSegment: { marginStart: scaleWidth(2) },
});
