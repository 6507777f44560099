import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';

import type { LumetraLoggingId } from '../data/LumetraLoggingId';

export enum LoggingScreens {
  SUMMARY = 'LOGGING_SUMMARY',
  LOG = 'LOGGING_LOG',
}

export interface LoggingRouteParams {
  availableLoggingTabIds: readonly LumetraLoggingId[];
  customLoggingTabIds: readonly LumetraLoggingId[] | null;
  dateIso: string;
  summaryHeaderData?: unknown;
  /** On the log route only. */
  initialTabId?: LumetraLoggingId;
}

export type LoggingParamList = Record<LoggingScreens, LoggingRouteParams>;

export const useLoggingNavigation = () => useNavigation<NavigationProp<LoggingParamList>>();

export const useLoggingRoute = () => useRoute<RouteProp<LoggingParamList>>();

/** The tabs that the user sees, in their order. */
export const tabIdsOf = (params: LoggingRouteParams) =>
  params.customLoggingTabIds ?? params.availableLoggingTabIds;
