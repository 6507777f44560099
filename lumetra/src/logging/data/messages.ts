import { LumetraPubSubData, LumetraPubSubToken } from '../../bus';
import type { LumetraLoggingId } from './LumetraLoggingId';
import type { LogUploadEntry } from './records';

export interface LoggingBottomSheetClosedPayload {
  /** The host closed the sheet, so nothing was saved. */
  isClosedByHideFunction: boolean;
  date: Date;
}

interface TabPayload {
  tabId: LumetraLoggingId;
}

interface TabActionPayload extends TabPayload {
  date: Date;
  action: 'insert' | 'update';
  data: string[];
}

interface ItemSelectPayload extends TabPayload {
  /** Only from tabs with several choices. */
  isSelected?: boolean;
}

interface DataDeletePayload extends TabPayload {
  date: Date;
  data?: string[];
}

interface DataUpdatePayload {
  date: Date;
  tabIds: LumetraLoggingId[];
  data: LogUploadEntry[];
}

/** The payload is the variant of the button. */
export class LoggingCtaButtonPressPubSubData extends LumetraPubSubData<string> {
  static readonly token = LumetraPubSubToken.LOGGING_CTA_BUTTON_PRESS;
  constructor(data: string) {
    super(LoggingCtaButtonPressPubSubData.token, data);
  }
}

export class LoggingDonePressPubSubData extends LumetraPubSubData<undefined> {
  static readonly token = LumetraPubSubToken.LOGGING_DONE_PRESS;
  constructor() {
    super(LoggingDonePressPubSubData.token);
  }
}

export class LoggingTabActionPubSubData extends LumetraPubSubData<TabActionPayload> {
  static readonly token = LumetraPubSubToken.LOGGING_TAB_ACTION;
  constructor(data: TabActionPayload) {
    super(LoggingTabActionPubSubData.token, data);
  }
}

export class LoggingBottomSheetClosedPubSubData extends LumetraPubSubData<LoggingBottomSheetClosedPayload> {
  static readonly token = LumetraPubSubToken.LOGGING_BOTTOM_SHEET_CLOSED;
  constructor(data: LoggingBottomSheetClosedPayload) {
    super(LoggingBottomSheetClosedPubSubData.token, data);
  }
}

export class LoggingBottomSheetOpenedPubSubData extends LumetraPubSubData<undefined> {
  static readonly token = LumetraPubSubToken.LOGGING_BOTTOM_SHEET_OPENED;
  constructor() {
    super(LoggingBottomSheetOpenedPubSubData.token);
  }
}

export class LoggingBottomSheetTabItemSelectPubSubData extends LumetraPubSubData<ItemSelectPayload> {
  static readonly token = LumetraPubSubToken.LOGGING_TAB_ITEM_SELECT_ACTION;
  constructor(data: ItemSelectPayload) {
    super(LoggingBottomSheetTabItemSelectPubSubData.token, data);
  }
}

export class LoggingBottomSheetTabChangePubSubData extends LumetraPubSubData<TabPayload> {
  static readonly token = LumetraPubSubToken.LOGGING_BOTTOM_SHEET_TAB_CHANGE;
  constructor(data: TabPayload) {
    super(LoggingBottomSheetTabChangePubSubData.token, data);
  }
}

/** The save at closing has succeeded. */
export class LoggingTabDataUpdatePubSubData extends LumetraPubSubData<DataUpdatePayload> {
  static readonly token = LumetraPubSubToken.LOGGING_TAB_DATA_UPDATE;
  constructor(data: DataUpdatePayload) {
    super(LoggingTabDataUpdatePubSubData.token, data);
  }
}

/** A log was deleted on the server. */
export class LoggingTabDataDeletePubSubData extends LumetraPubSubData<DataDeletePayload> {
  static readonly token = LumetraPubSubToken.LOGGING_TAB_DATA_DELETE;
  constructor(data: DataDeletePayload) {
    super(LoggingTabDataDeletePubSubData.token, data);
  }
}

export class LoggingTabStateChangePubSubData extends LumetraPubSubData<TabPayload> {
  static readonly token = LumetraPubSubToken.LOGGING_TAB_STATE_CHANGE;
  constructor(data: TabPayload) {
    super(LoggingTabStateChangePubSubData.token, data);
  }
}

/** The host publishes it when the user has chosen or reordered the tabs. */
export class LogsCustomizedPubSubData extends LumetraPubSubData<LumetraLoggingId[]> {
  static readonly token = LumetraPubSubToken.LOGS_CUSTOMIZED;
  constructor(data: LumetraLoggingId[]) {
    super(LogsCustomizedPubSubData.token, data);
  }
}
