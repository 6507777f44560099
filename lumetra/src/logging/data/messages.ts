import { LumetraPubSubToken, messageOf } from '../../bus';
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
export class LoggingCtaButtonPressPubSubData extends messageOf<string>(
  LumetraPubSubToken.LOGGING_CTA_BUTTON_PRESS,
) {}

export class LoggingDonePressPubSubData extends messageOf(LumetraPubSubToken.LOGGING_DONE_PRESS) {}

export class LoggingTabActionPubSubData extends messageOf<TabActionPayload>(
  LumetraPubSubToken.LOGGING_TAB_ACTION,
) {}

export class LoggingBottomSheetClosedPubSubData extends messageOf<LoggingBottomSheetClosedPayload>(
  LumetraPubSubToken.LOGGING_BOTTOM_SHEET_CLOSED,
) {}

export class LoggingBottomSheetOpenedPubSubData extends messageOf(
  LumetraPubSubToken.LOGGING_BOTTOM_SHEET_OPENED,
) {}

export class LoggingBottomSheetTabItemSelectPubSubData extends messageOf<ItemSelectPayload>(
  LumetraPubSubToken.LOGGING_TAB_ITEM_SELECT_ACTION,
) {}

export class LoggingBottomSheetTabChangePubSubData extends messageOf<TabPayload>(
  LumetraPubSubToken.LOGGING_BOTTOM_SHEET_TAB_CHANGE,
) {}

/** The save at closing has succeeded. */
export class LoggingTabDataUpdatePubSubData extends messageOf<DataUpdatePayload>(
  LumetraPubSubToken.LOGGING_TAB_DATA_UPDATE,
) {}

/** A log was deleted on the server. */
export class LoggingTabDataDeletePubSubData extends messageOf<DataDeletePayload>(
  LumetraPubSubToken.LOGGING_TAB_DATA_DELETE,
) {}

export class LoggingTabStateChangePubSubData extends messageOf<TabPayload>(
  LumetraPubSubToken.LOGGING_TAB_STATE_CHANGE,
) {}

/** The host publishes it when the user has chosen or reordered the tabs. */
export class LogsCustomizedPubSubData extends messageOf<LumetraLoggingId[]>(
  LumetraPubSubToken.LOGS_CUSTOMIZED,
) {}
