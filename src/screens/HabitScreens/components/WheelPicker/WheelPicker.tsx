import { type ICrashlyticsService, scaleWidth, useLumetraText } from '@orlenta/lumetra';
import { useEffect, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';

import { VerticalGradient } from '#/components/VerticalGradient';
import { useTypedLumetraTheme } from '#/hooks';
import { useService } from '#/services/serviceLocator';

import { useWheelInput } from './useWheelInput';

export interface WheelEntry<Value extends string | number> {
  label: string;
  value: Value;
}

interface WheelPickerProps<Value extends string | number> {
  /** Names the wheel in crash reports. */
  id: string;
  data: readonly WheelEntry<Value>[];
  /** Without an entry of this value the wheel stands on its first one, and says nothing until it is turned. */
  value: Value;
  /** Called with the entry on which the wheel comes to rest, for keys and the mouse at once. */
  onValueChange: (value: Value, index: number) => void;
  /** What a screen reader calls the wheel. */
  accessibilityLabel: string;
  /** An odd number. */
  rowsInSight?: number;
  style?: StyleProp<ViewStyle>;
}

const ROW = scaleWidth(40);
/** So long without a move, and the wheel rests. */
const REST_TIME = 100;

/**
 * Entries to choose from by turning them into the middle: with a finger, the mouse or its wheel, or the arrow keys.
 *
 * @example
 * <WheelPicker id="hours" accessibilityLabel="Hours" data={hours} value={hour} onValueChange={setHour} />
 */
export function WheelPicker<Value extends string | number>({
  id,
  data,
  value,
  onValueChange,
  accessibilityLabel,
  rowsInSight = 5,
  style,
}: WheelPickerProps<Value>) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { getColor } = themeValueProvider;
  const crashlytics = useService<ICrashlyticsService>('ICrashlyticsService');
  const area = useRef<View>(null);
  const scrollView = useRef<ScrollView>(null);
  const label = useLumetraText({ variant: 'headline2Regular', alignSelf: 'center', allowFontScaling: false });

  const selectedIndex = data.findIndex((entry) => entry.value === value);
  const [firstIndex] = useState(Math.max(selectedIndex, 0));
  /** The row that was last reported or asked for. The wheel may still be on its way there. */
  const standing = useRef(firstIndex);
  const restTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const isUnknown = selectedIndex < 0;
  useEffect(() => {
    if (isUnknown) crashlytics.log('selectedIndex -1', { pickerId: id, value });
  }, [isUnknown, crashlytics, id, value]);

  useEffect(() => {
    scrollView.current?.scrollTo({ y: standing.current * ROW, animated: false });
    return () => clearTimeout(restTimer.current);
  }, []);

  // Another list or value from outside: the wheel goes there without reporting it.
  useEffect(() => {
    if (selectedIndex < 0 || selectedIndex === standing.current) return;
    clearTimeout(restTimer.current);
    standing.current = selectedIndex;
    scrollView.current?.scrollTo({ y: selectedIndex * ROW, animated: false });
  }, [selectedIndex, data]);

  const choose = (row: number) => {
    const index = Math.min(Math.max(row, 0), data.length - 1);
    if (index === standing.current) return;
    standing.current = index;
    onValueChange(data[index]!.value, index);
  };

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const row = Math.round(nativeEvent.contentOffset.y / ROW);
    clearTimeout(restTimer.current);
    restTimer.current = setTimeout(() => choose(row), REST_TIME);
  };

  const turn = (rows: number, animated = true) => {
    choose(standing.current + rows);
    scrollView.current?.scrollTo({ y: standing.current * ROW, animated });
  };
  useWheelInput(area, ROW, turn);

  const edge = { height: (ROW * (rowsInSight - 1)) / 2 };
  return (
    <View
      ref={area}
      role="spinbutton"
      tabIndex={0}
      aria-label={accessibilityLabel}
      aria-valuenow={Math.max(selectedIndex, 0)}
      aria-valuetext={data[selectedIndex]?.label}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => turn(nativeEvent.actionName === 'increment' ? 1 : -1)}
      style={[styles.wheel, { height: ROW * rowsInSight }, style]}
    >
      <View style={[styles.band, { top: edge.height, backgroundColor: getColor('globalUiCoolGray50') }]} />
      <ScrollView
        ref={scrollView}
        contentOffset={{ x: 0, y: firstIndex * ROW }}
        snapToInterval={ROW}
        decelerationRate="fast"
        nestedScrollEnabled
        // The sheet around must not take the finger, not even where the wheel ends.
        shouldActivateOnStart
        tabIndex={-1}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        style={SNAPPING}
      >
        <View style={edge} />
        {data.map((entry) => (
          <View key={entry.value} style={[styles.row, SNAP_POINT]}>
            <Text {...label} numberOfLines={1}>
              {entry.label}
            </Text>
          </View>
        ))}
        <View style={edge} />
      </ScrollView>
      <VerticalGradient
        stops={[
          [0, getColor('pureWhite')],
          [1, getColor('transparentWhite')],
        ]}
        style={[styles.fade, edge, styles.top]}
      />
      <VerticalGradient
        stops={[
          [0, getColor('transparentWhite')],
          [1, getColor('pureWhite')],
        ]}
        style={[styles.fade, edge, styles.bottom]}
      />
    </View>
  );
}

// Browsers know no `snapToInterval`; phones leave these aside.
const SNAPPING = { scrollSnapType: 'y mandatory' } as ViewStyle;
const SNAP_POINT = { scrollSnapAlign: 'center' } as ViewStyle;

const styles = StyleSheet.create({
  wheel: { flex: 1, overflow: 'hidden' },
  band: { position: 'absolute', start: 0, end: 0, height: ROW, borderRadius: scaleWidth(7) },
  row: { height: ROW, justifyContent: 'center' },
  fade: { position: 'absolute', start: 0, end: 0 },
  top: { top: 0 },
  bottom: { bottom: 0 },
});
