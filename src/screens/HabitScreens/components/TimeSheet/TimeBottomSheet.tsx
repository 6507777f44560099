import { type LumetraModalRef, scaleHeight, useLocalization } from '@orlenta/lumetra';
import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type TabEntry, TabSelection } from '#/components/TabSelection';

import { DetailSheet } from '../DetailSheet/DetailSheet';
import type { SelectionSheetProps } from '../DetailSheet/useDetailSheet';
import { SheetSeparator } from '../DetailSheet/SheetSeparator';
import { SheetSummary } from '../DetailSheet/SheetSummary';
import { SwitchRow } from '../DetailSheet/SwitchRow';
import { secondsOfDay } from './timeOfDay';
import { TIME_TAB_KEY, type TimeSelectionData } from './TimeSelectionData';
import { TimeWheels } from './TimeWheels';
import { useTimeText } from './useTimeText';

const TABS: readonly TabEntry<TIME_TAB_KEY>[] = [
  {
    key: TIME_TAB_KEY.POINT_OF_TIME,
    label: 'editTimeSheet_specificTimeToggle_isTrue_pointOfTime_text',
  },
  { key: TIME_TAB_KEY.TIME_PERIOD, label: 'editTimeSheet_specificTimeToggle_isTrue_timePeriod_text' },
];

interface TimeBottomSheetProps extends SelectionSheetProps<TimeSelectionData> {
  timeModalRef: Ref<LumetraModalRef>;
}

/** Picks a habit's time: any time, a point in time or a period. */
export function TimeBottomSheet({ timeModalRef, data, onApplyButton }: TimeBottomSheetProps) {
  const { localize } = useLocalization();
  const [isActive, setIsActive] = useState(data.startTimeSeconds !== null);
  const [tab, setTab] = useState(data.endTimeSeconds ? TIME_TAB_KEY.TIME_PERIOD : TIME_TAB_KEY.POINT_OF_TIME);
  // 0 (midnight) means that no time is set, and the wheels then start at the current time.
  const [start, setStart] = useState(data.startTimeSeconds || null);
  const [end, setEnd] = useState(data.endTimeSeconds || null);
  const [now] = useState(() => secondsOfDay(new Date()));
  const isPeriod = tab === TIME_TAB_KEY.TIME_PERIOD;

  const time: TimeSelectionData = isActive
    ? { startTimeSeconds: start, endTimeSeconds: isPeriod ? end : null, timeBottomSheetType: tab }
    : {
        startTimeSeconds: null,
        endTimeSeconds: null,
        timeBottomSheetType: TIME_TAB_KEY.POINT_OF_TIME,
      };

  const timeText = useTimeText(time);

  const toggle = () => {
    if (isActive) setStart(null);
    setIsActive(!isActive);
  };

  return (
    <DetailSheet
      modalRef={timeModalRef}
      title={localize('editTimeSheet_topBar_text')}
      onApply={() => onApplyButton(time)}
    >
      <SwitchRow
        label={localize('editTimeSheet_specificTimeToggle_isFalse_description_text')}
        isActive={isActive}
        onPress={toggle}
      />
      {isActive && (
        <>
          <TabSelection data={TABS} selectedKey={tab} onChange={setTab} />
          <View style={styles.wheels}>
            <TimeWheels
              value={start ?? now}
              onChange={(seconds) => {
                setStart(seconds);
                if (!isPeriod) setEnd(null);
              }}
              rowsInSight={isPeriod ? 3 : 5}
            />
            {isPeriod && (
              <>
                <SheetSeparator text={localize('editTimeSheet_specificTimeToggle_isTrue_TO_text')} />
                <TimeWheels
                  value={end ?? now}
                  earliest={start ?? now}
                  onChange={(seconds) => {
                    // An end time needs a start time, so take the one that the start wheels show.
                    setStart(start ?? now);
                    setEnd(seconds);
                  }}
                  rowsInSight={3}
                />
              </>
            )}
          </View>
          <SheetSummary emoji="objectAndSymbolsClockAlarm" text={timeText} />
        </>
      )}
    </DetailSheet>
  );
}

const styles = StyleSheet.create({ wheels: { marginTop: scaleHeight(16) } });
