import { LumetraPubSub } from '../../../bus';
import type { LumetraLoggingId } from '../../data/LumetraLoggingId';
import { LoggingBottomSheetTabItemSelectPubSubData } from '../../data/messages';
import { useLoggingTab } from '../useLoggingTab';

export interface LoggingTabSelectionChangeMiddleware {
  /** Returns the whole selection after `item` was ticked. Unticking does not come here. */
  invoke(change: { selections: readonly number[]; item: number }): number[];
}

/** The state of a tab on which any number of options is ticked. A row's key is the number of its option. */
export function useLoggingTabWithCheckboxGroup(
  tabId: LumetraLoggingId,
  date: Date,
  isTabVisible: boolean,
  navigateNextPage: () => void,
  middleware?: LoggingTabSelectionChangeMiddleware,
) {
  const { values, setValues, exists, onDeleteLogPress } = useLoggingTab({
    tabId,
    date,
    isTabVisible,
    navigateNextPage,
  });
  const selections = values.map(Number);

  function onSelectionChange({ key }: { key: number | string }) {
    const item = Number(key);
    const isSelected = !selections.includes(item);
    const next = isSelected
      ? (middleware?.invoke({ selections, item }) ?? [...selections, item])
      : selections.filter((selected) => selected !== item);
    setValues(next.map(String));
    LumetraPubSub.publish(new LoggingBottomSheetTabItemSelectPubSubData({ tabId, isSelected }));
  }

  return { selections, exists, onSelectionChange, onDeleteLogPress };
}
