import type { ComponentType } from 'react';

import type { LumetraGender, LumetraMeasurementUnitSystem } from '../../enumerations';
import type { LumetraLoggingId } from '../data/LumetraLoggingId';

export interface LoggingTabProps {
  tabId: LumetraLoggingId;
  /** The sheet's day. */
  date: Date;
  /** Only the visible tab may handle the log button or change its state. */
  isTabVisible: boolean;
  /** Moves to the next tab. After the last one it saves and closes the sheet. */
  navigateNextPage: () => void;
  unitType: LumetraMeasurementUnitSystem;
  gender: LumetraGender;
}

/** Token "ILoggingTabHandler": one registration for each tab. Of two with the same id the first one is used. */
export interface ILoggingTabHandler {
  readonly id: LumetraLoggingId;
  /** On iOS the page does not scroll. */
  readonly tabScrollDisabled?: boolean;
  getLoggingTab(): ComponentType<LoggingTabProps>;
  getTabLabel(): string;
  getLogButtonTitle(): string;
  /** Replaces the tab label in the summary. */
  getSummaryItemLabel?(): string;
}

declare module '../../container/Services' {
  interface Services {
    ILoggingTabHandler: ILoggingTabHandler;
  }
}
