import type { Habit } from '@orlenta/contract';
import { useLocalization } from '@orlenta/lumetra';
import dayjs from 'dayjs';
import { useState } from 'react';

import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useCommand, useQelNavigation, useQelRoute, useQuery, useTopic } from '#/hooks';
import { RoutinePresetUpdatedPubSubData } from '#/messages';
import { textParam } from '#/navigation/linkParams';
import { logEvent } from '#/services/events/logEvent';
import { GetRoutineQuery, type RoutineHabitRow } from '#/services/habits/queries/habitQueries';
import { toRoutineSections } from '#/services/habits/records/routineSections';

import { RoutineAddition } from './RoutineAddition';

type Row = RoutineHabitRow & { hasChosenStart?: boolean };

/** A sheet that stayed open past midnight must not add its habits to yesterday; a date chosen in the editor stays. */
const startingToday = ({ item, hasChosenStart }: Row): Habit =>
  hasChosenStart || dayjs().isSame(item.startDate, 'day')
    ? item
    : { ...item, startDate: dayjs().startOf('day').toISOString() };

export function useRoutineScreen() {
  const { params } = useQelRoute<'ROUTINE_SCREEN'>();
  const navigation = useQelNavigation();
  const { localize } = useLocalization();
  const { send, isBusy } = useCommand();
  const [addition] = useState(() => new RoutineAddition());
  const routineId = textParam(params?.routineId);
  const origin = { entry: textParam(params?.fromEntry), referrerScreen: textParam(params?.fromScreen) };

  const [rows, setRows] = useState<Row[]>([]);
  const query = useQuery(routineId === undefined ? undefined : new GetRoutineQuery(routineId), {
    onSuccess: (loaded) => setRows(loaded.flatMap(({ data }) => data)),
  });
  const sections = query.data && toRoutineSections(rows, localize);
  const selected = sections?.flatMap(({ data }) => data).filter(({ isSelected }) => isSelected) ?? [];

  const changeRow = ({ presetId }: Habit, change: (row: Row) => Partial<Row>) =>
    setRows((current) =>
      current.map((row) => (row.item.presetId === presetId ? { ...row, ...change(row) } : row)),
    );
  useTopic(RoutinePresetUpdatedPubSubData, (item) =>
    changeRow(item, (row) => ({
      item,
      hasChosenStart: row.hasChosenStart || !dayjs(item.startDate).isSame(row.item.startDate, 'day'),
    })),
  );

  /** Resolves to whether the habits were added. */
  const save = async () => {
    if (selected.length === 0) return false;
    if (!(await send(() => addition.run(selected.map(startingToday))))) return false;
    logEvent(Events.ROUTINE_SAVED, origin);
    // Opening Today would also close a screen that covers this one.
    if (navigation.isFocused()) navigation.navigate(Screens.TODAY);
    else navigation.goBack();
    return true;
  };

  return {
    routineId,
    query,
    sections,
    isAllSelected: rows.every(({ isSelected }) => isSelected),
    isNoneSelected: selected.length === 0,
    isSaving: isBusy,
    toggle: (item: Habit) => changeRow(item, ({ isSelected }) => ({ isSelected: !isSelected })),
    selectAll: () => setRows((current) => current.map((row) => ({ ...row, isSelected: true }))),
    edit(item: Habit) {
      logEvent(Events.ROUTINE_EDIT_CLICKED, origin);
      navigation.navigate(Screens.EDIT_ROUTINE_HABIT, { routineHabitItemData: item });
    },
    save,
  };
}
