import { dayOf, type Habit } from '@orlenta/contract';
import { useLocalization } from '@orlenta/lumetra';
import { useState } from 'react';

import { Screens } from '#/constants/AppConstantsIndex';
import { Events } from '#/constants/events';
import { useCommand, useQelNavigation, useQelRoute, useQuery, useTopic, useUnsavedInput } from '#/hooks';
import { RoutinePresetUpdatedPubSubData } from '#/messages';
import { textParam } from '#/navigation/linkParams';
import { logEvent } from '#/services/events/logEvent';
import { GetRoutineQuery } from '#/services/habits/queries/habitQueries';
import { toRoutineSections } from '#/services/habits/records/routineSections';
import { selectDay } from '#/services/habits/selectDay';

import { RoutineAddition } from './RoutineAddition';
import { type RoutineRow, startingToday, withEdit } from './routineRow';

export function useRoutineScreen() {
  const { params } = useQelRoute<'ROUTINE_SCREEN'>();
  const navigation = useQelNavigation();
  const { localize } = useLocalization();
  const { send, isBusy } = useCommand();
  const [addition] = useState(() => new RoutineAddition());
  const routineId = textParam(params?.routineId);
  const origin = { entry: textParam(params?.fromEntry), referrerScreen: textParam(params?.fromScreen) };

  const { input: unsaved, keepDuring } = useUnsavedInput<RoutineRow[]>(routineId && `routine ${routineId}`);
  const [rows, setRows] = useState<RoutineRow[]>([]);
  const query = useQuery(routineId === undefined ? undefined : new GetRoutineQuery(routineId), {
    onSuccess: (loaded) =>
      setRows(
        loaded
          .flatMap(({ data }) => data)
          .map((row) => unsaved?.find(({ item }) => item.presetId === row.item.presetId) ?? row),
      ),
  });
  const sections = query.status === 'loaded' ? toRoutineSections(rows, localize) : undefined;
  const selected = sections?.flatMap(({ data }) => data).filter(({ isSelected }) => isSelected) ?? [];

  const changeRow = ({ presetId }: Habit, change: (row: RoutineRow) => Partial<RoutineRow>) =>
    setRows((current) =>
      current.map((row) => (row.item.presetId === presetId ? { ...row, ...change(row) } : row)),
    );
  useTopic(RoutinePresetUpdatedPubSubData, (item) => changeRow(item, (row) => withEdit(row, item)));

  /** Resolves to whether the habits were added. */
  const save = async () => {
    if (selected.length === 0) return false;
    const add = () => addition.run(selected.map(startingToday));
    if (!(await send(() => keepDuring(rows, add)))) return false;
    logEvent(Events.ROUTINE_SAVED, origin);
    // Another day may be picked in the week strip.
    selectDay(dayOf(new Date()));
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
