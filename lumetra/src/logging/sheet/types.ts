import type { ReactNode } from 'react';

import type { LumetraGender, LumetraMeasurementUnitSystem } from '../../enumerations';
import type { LumetraLoggingId } from '../data/LumetraLoggingId';

export interface LoggingBottomSheetConfig {
  /** Any time of the day to log. */
  date: Date;
  /** The kinds of log that the host offers. */
  availableLoggingTabIds: readonly LumetraLoggingId[];
  /** The user's own choice and order. Null stands for the available list, an empty list for no tabs. */
  customLoggingTabIds: readonly LumetraLoggingId[] | null;
  /** Opens the sheet at this tab instead of the summary. */
  initialTabId?: LumetraLoggingId;
}

export interface ILoggingBottomSheetRef {
  /** Ignored while the sheet moves or saves. An open sheet saves its staged logs before it shows another day. */
  show(config: LoggingBottomSheetConfig): void;
  /** Changes the user's tabs, and opens the sheet again if it still holds a day. */
  updateTabIds(customLoggingTabIds: readonly LumetraLoggingId[]): void;
  /** Clears the day and its staged logs. Does not move the sheet. */
  resetBottomSheetState(): void;
  /** Called by the host, it closes the sheet without saving. */
  hide(): void;
  getCurrentConfig(): LoggingBottomSheetConfig | undefined;
}

export interface LoggingBottomSheetProps {
  /** Called once for each opening, after the save. */
  onClose?: (date: Date, isClosedByHideFunction: boolean) => void;
  /** The summary's edit button. Without it the button is not shown. */
  onCustomizeButtonPress?: () => void;
  /** How weights are shown; metric by default. They are always saved in kilograms. */
  unitType?: LumetraMeasurementUnitSystem;
  /** Chooses the weight that the picker starts at; female by default. */
  gender?: LumetraGender;
  /** Renders the summary's header from the result of `GetSummaryHeaderDataQuery`. */
  renderSummaryHeader?: (summaryHeaderData: unknown) => ReactNode;
}
