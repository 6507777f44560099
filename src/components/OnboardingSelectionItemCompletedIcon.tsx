import { scaleWidth } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import SelectionItemCheck from '#/assets/illustrations/SelectionItemCheck';
import { useTypedLumetraTheme } from '#/hooks';

/** Milliseconds from a selection until its check appears. */
export const COMPLETED_ICON_REVEAL_DELAY = 150;
const SIZE = scaleWidth(20);

/** The check on a selected answer or chip. */
export function OnboardingSelectionItemCompletedIcon() {
  const { themeValueProvider } = useTypedLumetraTheme();
  const backgroundColor = themeValueProvider.getColor('globalUiOpacityWhite');
  return (
    <View style={[styles.badge, { backgroundColor }]}>
      <SelectionItemCheck />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
  },
});
