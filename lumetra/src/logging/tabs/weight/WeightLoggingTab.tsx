/*
 * Shows the weight question with a picker that suits the platform, and a delete button once a
 * weight is logged. `useWeightLoggingTab` supplies the starting value and shares the picker's ref
 * with this component. The sheet's position, read from context, moves the picker and decides
 * whether the delete button has room.
 */
import { systemName } from '@orlenta/platform';
import { useContext, useRef } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import Animated, { FadeInUp, FadeOutDown, interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { useControlName } from '../../../components/controlName';
import {
  LumetraRulerWeightSelect,
  type MeasurementPickerRef,
  WeightWheelPicker,
} from '../../../components/pickers';
import { LumetraText } from '../../../primitives';
import { useLocalization, useLumetraTheme } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { WEIGHT_UNIT_KEYS } from '../../data/weights';
import { CustomView } from '../../sheet/CustomView';
import { SheetPositionContext } from '../../sheet/sheetPosition';
import { DeleteLogButton } from '../DeleteLogButton';
import type { LoggingTabProps } from '../ILoggingTabHandler';
import { useWeightLoggingTab } from './useWeightLoggingTab';

/** Above the picker, at the sheet's lower and upper snap point. */
const PICKER_MARGINS = [scaleHeight(78), scaleHeight(156)];

export function WeightLoggingTab(props: LoggingTabProps) {
  const { unitType, isTabVisible } = props;
  const { localize } = useLocalization();
  const { themeValueProvider } = useLumetraTheme();
  const nameOf = useControlName();
  // Outside a provider the tab acts as if the sheet were fully open: `isFullHeight` is true and
  // the index below falls back to 1.
  const { animatedIndex, isFullHeight = true } = useContext(SheetPositionContext) ?? {};
  // Null while the spinner is shown, since no picker is mounted until `initialValue` is known.
  const picker = useRef<MeasurementPickerRef>(null);
  const { initialValue, exists, onDeleteLogPress } = useWeightLoggingTab(props, picker);

  // Follows the sheet as it is dragged: index 0 gives the first margin, 1 the second and 0.5 the
  // point halfway. Clamping keeps an index below 0 or above 1 from pushing the margin past either
  // end.
  const pickerStyle = useAnimatedStyle(() => ({
    marginTop: interpolate(animatedIndex?.get() ?? 1, [0, 1], PICKER_MARGINS, 'clamp'),
  }));

  // Only `undefined` means loading, so a starting value of 0 would still show a picker. The delete
  // button stays in place while loading but is disabled.
  return (
    <CustomView>
      <LumetraText
        variant="headline2"
        textAlign="center"
        alignSelf="center"
        margin={{ horizontal: scaleWidth(24) }}
      >
        {localize('calendarScreen_loggingModal_tab_5_title_text')}
      </LumetraText>
      <Animated.View style={[systemName === 'android' && styles.inset, pickerStyle]}>
        {initialValue === undefined ? (
          <ActivityIndicator
            aria-label={nameOf('loading')}
            animating={isTabVisible}
            color={themeValueProvider.getColor('textColor')}
          />
        ) : systemName === 'ios' ? (
          <LumetraRulerWeightSelect
            ref={picker}
            accessibilityLabel={localize('calendarScreen_dayDetail_item_5_text')}
            unit={localize(WEIGHT_UNIT_KEYS[unitType])}
            width={scaleWidth(375)}
            unitType={unitType}
            initialValue={initialValue}
          />
        ) : (
          <WeightWheelPicker ref={picker} unitType={unitType} initialValue={initialValue} />
        )}
      </Animated.View>
      {exists && isTabVisible && isFullHeight && (
        <Animated.View entering={FadeInUp} exiting={FadeOutDown} style={[styles.inset, styles.delete]}>
          <DeleteLogButton disabled={initialValue === undefined} onPress={onDeleteLogPress} />
        </Animated.View>
      )}
    </CustomView>
  );
}

/**
 * The scaled sizes are computed once, when the module loads.
 */
const styles = StyleSheet.create({
  inset: { paddingHorizontal: scaleWidth(24) },
  delete: { paddingTop: scaleHeight(12) },
});
