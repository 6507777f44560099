import {
  type CalendarDay,
  HabitRepeatFrequency,
  REPEATING_FREQUENCIES,
  type RepeatingFrequency,
} from '@orlenta/contract';
import {
  getWeekdays,
  LumetraDivider,
  LumetraSelectionListItem,
  type LumetraModalRef,
  scaleHeight,
  useDateFormatter,
  useLocalization,
  useLumetraUnitLocalizer,
} from '@orlenta/lumetra';
import { type Ref, useState } from 'react';
import { View } from 'react-native';

import { monthsFrom } from '#/components/CalendarPicker';
import { type TabEntry, TabSelection } from '#/components/TabSelection';
import { REPEAT_FREQUENCY_KEYS } from '#/services/habits/records';
import { useCalendarDayStore } from '#/stores';

import { DetailSheet } from '../DetailSheet/DetailSheet';
import type { SelectionSheetProps } from '../DetailSheet/useDetailSheet';
import { SheetSummary } from '../DetailSheet/SheetSummary';
import { DayCalendar } from './DayCalendar';
import { getRepeatText } from './getRepeatText';
import { canBeApplied, choiceOf, dataOf, withEnd, withRepeat } from './repeatChoice';
import { RepeatRule } from './RepeatRule';
import type { RepeatSelectionData } from './RepeatSelectionData';
import { useScrollAfterPause } from './useScrollAfterPause';

const TABS: readonly TabEntry<RepeatingFrequency>[] = REPEATING_FREQUENCIES.map((key) => ({
  key,
  label: REPEAT_FREQUENCY_KEYS[key],
}));
const CALENDAR_MONTH_COUNT = 24;

interface RepeatBottomSheetProps extends SelectionSheetProps<RepeatSelectionData> {
  repeatModalRef: Ref<LumetraModalRef>;
  /** The first day of the habit if it repeats. No earlier end can be chosen. */
  firstDay: CalendarDay;
}

/** Whether, how often and until when a habit repeats; or on which day it is done once. */
export function RepeatBottomSheet({ repeatModalRef, firstDay, data, onApplyButton }: RepeatBottomSheetProps) {
  const localization = useLocalization();
  const { localize, languageTag } = localization;
  const { localizeUnit } = useLumetraUnitLocalizer();
  const { formatDate } = useDateFormatter();
  const today = useCalendarDayStore((state) => state.today);
  const [choice, setChoice] = useState(() => choiceOf(data));
  const [months] = useState(() => monthsFrom(new Date(), CALENDAR_MONTH_COUNT));
  const { scrollView, isScrolling, setIsScrollDue } = useScrollAfterPause(choice);
  const { isRepeated, tab, startDay, hasEnd, endDay } = choice;

  /** Who uses the calendar has found it. */
  const onEndCalendarTouch = () => {
    setIsScrollDue(false);
    return false;
  };

  const summary = getRepeatText(choice, {
    ...localization,
    weekdays: getWeekdays(languageTag),
    localizeUnit,
    formatDate,
  });

  return (
    <DetailSheet
      modalRef={repeatModalRef}
      title={localize('editRepeatSheet_title_text')}
      isApplyDisabled={!canBeApplied(choice)}
      onApply={() => onApplyButton(dataOf(choice))}
      isTall
      isFadingOut={isRepeated && hasEnd}
      scrollView={scrollView}
      isScrolling={isScrolling}
    >
      <LumetraSelectionListItem
        type="toggle"
        label={localize('editRepeatSheet_repeatToggle_title_text')}
        footnote={localize('editRepeatSheet_repeatToggle_description_text')}
        isSelected={isRepeated}
        onPress={() => {
          setChoice(withRepeat(choice, !isRepeated, today));
          setIsScrollDue(false);
        }}
      />
      {isRepeated ? (
        <>
          <TabSelection
            name={localize('editRepeatSheet_title_text')}
            data={TABS}
            selectedKey={tab === HabitRepeatFrequency.None ? undefined : tab}
            onChange={(key) => setChoice({ ...choice, tab: key })}
          />
          {tab !== HabitRepeatFrequency.None && <RepeatRule choice={choice} tab={tab} onChange={setChoice} />}
          {data.endDate !== undefined && (
            <>
              <LumetraDivider margin={{ top: scaleHeight(16) }} />
              <LumetraSelectionListItem
                type="toggle"
                label={localize('repeatBottomSheet_endDate_text')}
                isSelected={hasEnd}
                onPress={() => {
                  setChoice(withEnd(choice, !hasEnd, firstDay));
                  setIsScrollDue(!hasEnd);
                }}
              />
            </>
          )}
          {hasEnd && (
            <View onStartShouldSetResponderCapture={onEndCalendarTouch}>
              <DayCalendar
                name={localize('repeatBottomSheet_endDate_text')}
                months={months}
                earliestDay={firstDay}
                selectedDay={endDay}
                onSelectDay={(day) => setChoice({ ...choice, endDay: day })}
              />
            </View>
          )}
        </>
      ) : (
        <DayCalendar
          name={localize('editRepeatSheet_title_text')}
          months={months}
          earliestDay={today}
          selectedDay={startDay}
          onSelectDay={(day) => setChoice({ ...choice, startDay: day })}
        />
      )}
      {summary && (
        <SheetSummary emoji="objectAndSymbolsRepeatButton" text={summary} isStruckThrough={!isRepeated} />
      )}
    </DetailSheet>
  );
}
