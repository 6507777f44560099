import { type RefObject, useEffect, useEffectEvent, useState } from 'react';

import { LumetraPubSub } from '../../../bus';
import { DEFAULT_WEIGHTS, type MeasurementPickerRef } from '../../../components/pickers';
import { useService } from '../../../container';
import type { LumetraMeasurementUnitSystem } from '../../../enumerations';
import type { IHealthKitService } from '../../../health';
import { isToday } from '../../data/days';
import { LoggingBottomSheetTabItemSelectPubSubData } from '../../data/messages';
import { nearestPickerWeight, readWeight, toKilogramText } from '../../data/weights';
import type { LoggingTabProps } from '../ILoggingTabHandler';
import { useDeleteLog, useLogButton } from '../useLoggingTab';
import { useLoggingTabData } from '../useLoggingTabData';

/** The picker does not wait longer than this for the health store. */
const HEALTH_TIMEOUT_MS = 5000;

function readHealthWeight(healthKit: IHealthKitService, unitType: LumetraMeasurementUnitSystem) {
  healthKit.setMeasurementUnitSystem(unitType);
  return new Promise<number | undefined>((resolve) => {
    const timer = setTimeout(() => resolve(undefined), HEALTH_TIMEOUT_MS);
    void healthKit
      .getMostRecentWeight()
      .then(
        ({ data }) => resolve(data?.value),
        () => resolve(undefined),
      )
      .finally(() => clearTimeout(timer));
  });
}

/** The picker starts at the day's weight, else at the health store's newest, else at a default. */
export function useWeightLoggingTab(tab: LoggingTabProps, pickerRef: RefObject<MeasurementPickerRef | null>) {
  const { tabId, date, isTabVisible, unitType, gender } = tab;
  const healthKit = useService('IHealthKitService');
  const crashlytics = useService('ICrashlyticsService');
  const { tabData, exists, setLogData, deleteData } = useLoggingTabData(tabId, date);
  const onDeleteLogPress = useDeleteLog(deleteData);

  /** Unset while the picker is not ready. */
  const [picker, setPicker] = useState<{ unitType: LumetraMeasurementUnitSystem; start: number }>();
  if (picker && (!isTabVisible || picker.unitType !== unitType)) setPicker(undefined);

  const findStartWeight = useEffectEvent(async () => {
    const known =
      readWeight(tabData?.data[0]?.data, unitType) ?? (await readHealthWeight(healthKit, unitType));
    return nearestPickerWeight(known || DEFAULT_WEIGHTS[unitType][gender], unitType);
  });

  useEffect(() => {
    if (!isTabVisible) return;
    let isCurrent = true;
    void findStartWeight().then((start) => {
      if (!isCurrent) return;
      LumetraPubSub.publish(new LoggingBottomSheetTabItemSelectPubSubData({ tabId }));
      setPicker({ unitType, start });
    });
    return () => {
      isCurrent = false;
    };
  }, [isTabVisible, unitType, tabId]);

  useLogButton(tab, !!picker, () => {
    // A picker that still moves has not reported the weight that it shows.
    const weight = pickerRef.current?.settle();
    if (!weight) {
      crashlytics.log('Parameters', { weightDataRef: weight, initialValueRef: picker?.start });
      crashlytics.recordError(
        new Error('Tried to insert empty weight data'),
        'WeightLoggingTab.onLogButtonPress',
      );
      return false;
    }
    setLogData([toKilogramText(weight, unitType)]);
    healthKit.setMeasurementUnitSystem(unitType);
    void healthKit.saveWeight(weight, isToday(date) ? new Date() : date);
    return true;
  });

  return { initialValue: picker?.start, exists, onDeleteLogPress };
}
