/*
 * Builds the summary's rows by joining two sources: the tab handlers named in the route's
 * parameters, and the day's records in the logging store. The handlers fix which rows exist and in
 * what order, and the records only add a weight text or emojis to them. The hook reads everything
 * through subscriptions, so a change to the records or the unit gives new rows at the next render.
 */
import { useService } from '../../../container';
import { LumetraMeasurementUnitSystem } from '../../../enumerations';
import { useLocalization } from '../../../provider';
import { LumetraLoggingId } from '../../data/LumetraLoggingId';
import { useLoggingSheetStore } from '../../data/useLoggingSheetStore';
import { readWeight, WEIGHT_UNIT_KEYS } from '../../data/weights';
import { useLoggingBottomSheetPropsStore } from '../../sheet/useLoggingBottomSheetPropsStore';
import { useLoggingRoute } from '../routes';
import { useTabHandlers } from '../useTabHandlers';
import { getLogEmojis, type LoggingSummaryItem } from './summaryItems';

/** The day's data for each kind of log that the host offers. */
export function useLoggingSummaryScreenData(): { data: LoggingSummaryItem[] } {
  const crashlytics = useService('ICrashlyticsService');
  const { localize, localizeNum } = useLocalization();
  const { params } = useLoggingRoute();
  const unitType = useLoggingBottomSheetPropsStore(
    (props) => props.unitType ?? LumetraMeasurementUnitSystem.Metric,
  );
  const records = useLoggingSheetStore(({ data }) => data);
  const handlers = useTabHandlers(params.availableLoggingTabIds, (id) => {
    const error = new Error(`Cannot find LoggingTabHandler of Id: ${id}`);
    crashlytics.recordError(error, 'useLoggingSummaryScreen.getHandlers');
  });
  // Must stay below the hooks, since React needs the same hooks in each render. Without records
  // there are no rows at all, whereas an empty record list still gives a row for each handler.
  if (!records) return { data: [] };

  const weight = readWeight(
    records.find(({ type }) => type === LumetraLoggingId.Weight)?.data[0]?.data,
    unitType,
  );
  // A weight of 0 counts as no weight here, so the row then has no suffix.
  const weightText = weight ? `${localizeNum(weight)} ${localize(WEIGHT_UNIT_KEYS[unitType])}` : undefined;
  return {
    data: handlers.map((handler) => ({
      handler,
      id: handler.id,
      label: handler.getSummaryItemLabel?.() ?? handler.getTabLabel(),
      logLabelSuffix: handler.id === LumetraLoggingId.Weight ? weightText : undefined,
      logEmojis: getLogEmojis(handler.id, records),
    })),
  };
}

export { useLoggingSummaryScreenData as useLoggingSummaryData };
