import { type LumetraModalRef, scaleHeight, useLocalization } from '@orlenta/lumetra';
import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type TabEntry, TabSelection } from '#/components/TabSelection';

import { DetailSheet } from '../DetailSheet/DetailSheet';
import { NothingSet } from '../DetailSheet/NothingSet';
import { SheetSeparator } from '../DetailSheet/SheetSeparator';
import { SheetSummary } from '../DetailSheet/SheetSummary';
import { SteadyRoom } from '../DetailSheet/SteadyRoom';
import { SwitchRow } from '../DetailSheet/SwitchRow';
import { dateAt, secondsOfDay } from './timeOfDay';
import { TIME_TAB_KEY } from './TimeSelectionData';
import { TimeWheels } from './TimeWheels';
import { useTimeText } from './useTimeText';

const TABS: readonly TabEntry<TIME_TAB_KEY>[] = [
  {
    key: TIME_TAB_KEY.POINT_OF_TIME,
    label: 'editTimeSheet_specificTimeToggle_isTrue_pointOfTime_text',
  },
  { key: TIME_TAB_KEY.TIME_PERIOD, label: 'editTimeSheet_specificTimeToggle_isTrue_timePeriod_text' },
];

const EMOJI = 'objectAndSymbolsClockAlarm';

/** Only the hours and minutes of the dates count. The initial values are read once. */
interface TimeBottomSheetProps {
  timeModalRef: Ref<LumetraModalRef>;
  /** Whether the switch for a specific time starts on. */
  isActive?: boolean;
  /** Without one, the wheels start at the current time. */
  initialStartDate?: Date;
  initialEndDate?: Date;
  /** The owner hides the sheet. */
  onApplyButton: (start: Date | undefined, end: Date | undefined, tab: TIME_TAB_KEY) => void;
}

/** Picks a habit's time: any time, a point in time or a period. */
export function TimeBottomSheet({
  timeModalRef,
  isActive: isInitiallyActive = false,
  initialStartDate,
  initialEndDate,
  onApplyButton,
}: TimeBottomSheetProps) {
  const { localize } = useLocalization();
  const [isActive, setIsActive] = useState(isInitiallyActive);
  const [tab, setTab] = useState(initialEndDate ? TIME_TAB_KEY.TIME_PERIOD : TIME_TAB_KEY.POINT_OF_TIME);
  const [start, setStart] = useState(initialStartDate ? secondsOfDay(initialStartDate) : null);
  const [end, setEnd] = useState(initialEndDate ? secondsOfDay(initialEndDate) : null);
  const [now] = useState(() => secondsOfDay(new Date()));
  const isPeriod = tab === TIME_TAB_KEY.TIME_PERIOD;

  const startTimeSeconds = isActive ? start : null;
  // Switching the time off forgets the start only, and an end alone is no period.
  const endTimeSeconds = startTimeSeconds !== null && isPeriod ? end : null;
  const timeText = useTimeText({ startTimeSeconds, endTimeSeconds });

  const apply = () =>
    onApplyButton(
      dateAt(startTimeSeconds),
      dateAt(endTimeSeconds),
      isActive ? tab : TIME_TAB_KEY.POINT_OF_TIME,
    );

  const toggle = () => {
    if (isActive) setStart(null);
    setIsActive(!isActive);
  };

  return (
    <DetailSheet modalRef={timeModalRef} title={localize('editTimeSheet_topBar_text')} onApply={apply}>
      <SwitchRow
        label={localize('editTimeSheet_specificTimeToggle_isFalse_description_text')}
        isActive={isActive}
        onPress={toggle}
      />
      <SteadyRoom
        isHighestShown={isActive}
        highest={
          <>
            <TabSelection
              name={localize('editTimeSheet_topBar_text')}
              data={TABS}
              selectedKey={tab}
              onChange={setTab}
            />
            <View style={styles.wheels}>
              <SteadyRoom
                isHighestShown={isPeriod}
                highest={
                  <>
                    <TimeWheels value={start ?? now} onChange={setStart} rowsInSight={3} />
                    <SheetSeparator text={localize('editTimeSheet_specificTimeToggle_isTrue_TO_text')} />
                    <TimeWheels
                      value={end ?? Math.max(start ?? now, now)}
                      earliest={start ?? now}
                      onChange={(seconds) => {
                        // An end time needs a start time, so take the one that the start wheels show.
                        setStart(start ?? now);
                        setEnd(seconds);
                      }}
                      rowsInSight={3}
                    />
                  </>
                }
              >
                <TimeWheels
                  value={start ?? now}
                  onChange={(seconds) => {
                    setStart(seconds);
                    setEnd(null);
                  }}
                />
              </SteadyRoom>
            </View>
            <SheetSummary emoji={EMOJI} text={timeText} />
          </>
        }
      >
        <NothingSet emoji={EMOJI} text={timeText} />
      </SteadyRoom>
    </DetailSheet>
  );
}

const styles = StyleSheet.create({ wheels: { marginTop: scaleHeight(16) } });
