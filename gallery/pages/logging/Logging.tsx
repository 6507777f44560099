/*
 * Opens the logging sheet for a chosen day and shows what reaches the in-memory period API.
 * Services are registered when the module loads, then the buttons open the sheet through its ref.
 * Saved logs land in the `usePeriodApiData` store, from which `PeriodApi` renders today's entries
 * and the list of changes. The unit is held here and shared by the switch and the sheet.
 */
import {
  IcCheck,
  type ILoggingBottomSheetRef,
  LoggingBottomSheet,
  LogsCustomizedPubSubData,
  LumetraButton,
  LumetraCustomizeLogsListItem,
  LumetraLoggingId,
  LumetraMeasurementUnitSystem,
  LumetraPortalHost,
  LumetraPortalHostNames,
  LumetraPubSub,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useHealthKit,
} from '@orlenta/lumetra';
import dayjs from 'dayjs';
import { useRef, useState } from 'react';

import { Page } from '../../parts/Page';
import { Section } from '../../parts/Section';
import { UnitSwitch } from '../../parts/UnitSwitch';
import { useReports } from '../../parts/useReports';
import { usePeriodApiData } from './InMemoryPeriodApi';
import { registerLoggingHost } from './registerLoggingHost';

// Must stay at module level, ahead of the first render, because the hooks and the sheet below
// depend on the registered services.
registerLoggingHost();

/** With the temperature, which has no tab. */
const ALL_TABS = Object.values(LumetraLoggingId);
/**
 * Used twice: as the rows at the bottom of the page and as the selection published when the
 * sheet's customize button is pressed.
 */
const CUSTOM_TABS = [LumetraLoggingId.Pill, LumetraLoggingId.Weight];
const HEADER_MARGIN = { top: scaleHeight(24), horizontal: scaleWidth(24) };

export default function Logging() {
  const sheet = useRef<ILoggingBottomSheetRef>(null);
  const [unitType, setUnitType] = useState(LumetraMeasurementUnitSystem.Metric);
  // Collects how each sheet was closed, as 'hidden' or 'closed'.
  const [reportClosing, closings] = useReports('closings');
  const { isConnected, onItemPress } = useHealthKit();

  // Zero opens today and 1 the same time yesterday. Leaving out `initialTabId` passes undefined,
  // so the page itself asks for no particular tab.
  const open = (daysAgo: number, initialTabId?: LumetraLoggingId) =>
    sheet.current?.show({
      date: dayjs().subtract(daysAgo, 'day').toDate(),
      availableLoggingTabIds: ALL_TABS,
      customLoggingTabIds: null,
      initialTabId,
    });

  return (
    <LumetraPortalHost name={LumetraPortalHostNames.ModalHost}>
      <Page>
        <Section title="Logging sheet">
          <LumetraButton title="Open today" size="small" onPress={() => open(0)} />
          <LumetraButton title="Open yesterday" size="small" onPress={() => open(1)} />
          <LumetraButton
            title="Open at the weight"
            size="small"
            onPress={() => open(0, LumetraLoggingId.Weight)}
          />
          <UnitSwitch unitType={unitType} onChange={setUnitType} />
          {closings}
        </Section>
        <PeriodApi />
        <Section title="Health store">
          <LumetraButton
            title={isConnected ? 'Connected' : 'Connect'}
            size="small"
            disabled={isConnected}
            onPress={() => void onItemPress()}
          />
        </Section>
        <Section title="Rows for choosing the tabs">
          {CUSTOM_TABS.map((id) => (
            <LumetraCustomizeLogsListItem key={id} logItem={id} RightIcon={<IcCheck />} />
          ))}
        </Section>
      </Page>
      <LoggingBottomSheet
        ref={sheet}
        unitType={unitType}
        onClose={(_, isClosedByHideFunction) => {
          // The flag tells a close through `hide()`, which the discard button in the summary
          // header calls, from other ways of closing.
          reportClosing(isClosedByHideFunction ? 'hidden' : 'closed');
          // Resets the sheet after each close, so that state from one day is not carried into the
          // next opening.
          sheet.current?.resetBottomSheetState();
        }}
        onCustomizeButtonPress={() => LumetraPubSub.publish(new LogsCustomizedPubSubData(CUSTOM_TABS))}
        renderSummaryHeader={(weekday) => (
          <LumetraButton
            title={`Discard ${String(weekday)}'s changes`}
            variant="secondary"
            size="small"
            margin={HEADER_MARGIN}
            onPress={() => sheet.current?.hide()}
          />
        )}
      />
    </LumetraPortalHost>
  );
}

/**
 * Subscribes to the whole store without a selector, so it renders again after each change to the
 * tables, the list of changes or `isDown`.
 */
function PeriodApi() {
  const { logs, periods, changes, isDown } = usePeriodApiData();
  // Compares calendar days in local time, although the stored dates are UTC strings. The seeded
  // entries are from yesterday, so the text starts as 'Today: nothing'.
  const isToday = (date: string) => dayjs().isSame(date, 'day');
  // Periods come before logs, whatever the order of saving. A symptom log with '0' and '5' reads
  // 'symptom 0+5', and a period of type 2 reads 'period 2'.
  const today = [
    ...periods
      .filter(({ periodDate }) => isToday(periodDate))
      .map(({ periodType }) => `period ${periodType}`),
    ...logs.filter(({ date }) => isToday(date)).map(({ type, data }) => `${type} ${data.join('+')}`),
  ];
  return (
    <Section title="Period API">
      <LumetraText
        variant="footnote1Regular"
        testID="today"
      >{`Today: ${today.join(', ') || 'nothing'}`}</LumetraText>
      <LumetraText
        variant="footnote1Regular"
        testID="changes"
      >{`Changes: ${changes.join(', ') || 'none'}`}</LumetraText>
      <LumetraButton
        title={isDown ? 'Start the API' : 'Stop the API'}
        size="small"
        onPress={() => usePeriodApiData.setState({ isDown: !isDown })}
      />
    </Section>
  );
}
