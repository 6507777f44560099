import type { LumetraModalRef } from '@orlenta/lumetra';
import { onAppStateChange } from '@orlenta/platform';
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';

import type { LocalNotificationGroupTag } from '#/config/remoteConfig/localNotifications';
import { Events } from '#/constants/events';
import { useFailureMessage } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';
import {
  type INotificationPermissionController,
  NotificationPermissionStatus,
} from '#/services/notifications/INotificationPermissionController';
import { SWITCHABLE_GROUPS } from '#/services/notifications/NotificationPreferencesController';
import { useService } from '#/services/serviceLocator';

import type { DeliveryObstacle } from './DeliveryWarning';

const { ACCEPTED, NOT_DETERMINED } = NotificationPermissionStatus;

/** Android reports a changed battery setting only a moment after the user has come back. */
const OBSTACLE_DELAY_MS = 1000;

/** Exact alarms ring in spite of the battery's settings, so these come second. */
async function findObstacle(
  permissions: INotificationPermissionController,
): Promise<DeliveryObstacle | undefined> {
  if (!(await permissions.areAlarmsExact())) return 'alarms';
  return (await permissions.isBatteryOptimizationEnabled()) ? 'battery' : undefined;
}

export function useNotificationPreferences(settingsDialog: RefObject<LumetraModalRef | null>) {
  const permissions = useService('INotificationPermissionController');
  const preferences = useService('INotificationPreferencesController');
  const crashReports = useService('ICrashlyticsService');
  const showFailure = useFailureMessage();

  const readEnabledGroups = () =>
    SWITCHABLE_GROUPS.filter((group) => preferences.getIsEnabledForGroup(group));
  const [enabledGroups, setEnabledGroups] = useState(readEnabledGroups);
  const [isLoaded, setIsLoaded] = useState(false);
  const [isGranted, setIsGranted] = useState(false);
  const [obstacle, setObstacle] = useState<DeliveryObstacle>();
  const isAsking = useRef(false);

  const report = (error: unknown) => crashReports.recordError(error, 'NotificationPreferencesScreen');
  const reportAndShowError = (error: unknown) => {
    report(error);
    showFailure();
  };

  const readPermission = useEffectEvent(() =>
    permissions.getPermissionStatus().then((status) => setIsGranted(status === ACCEPTED), report),
  );
  const readObstacle = useEffectEvent(() => findObstacle(permissions).then(setObstacle, report));

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    void Promise.all([readPermission(), readObstacle()]).then(() => setIsLoaded(true));
    const unsubscribe = onAppStateChange(() => {
      void readPermission();
      clearTimeout(timer);
      timer = setTimeout(() => void readObstacle(), OBSTACLE_DELAY_MS);
    });
    return () => {
      unsubscribe();
      clearTimeout(timer);
    };
  }, []);

  useEffect(() => {
    if (isLoaded) logEvent(Events.NOTIFICATION_SETTINGS_DISPLAYED);
  }, [isLoaded]);

  async function showPermissionDialogs() {
    const status = await permissions.getPermissionStatus();
    if (status === NOT_DETERMINED) setIsGranted((await permissions.requestPermissionNative()) === ACCEPTED);
    // A browser's permission can change while the page stays in front.
    else if (status === ACCEPTED) setIsGranted(true);
    else settingsDialog.current?.show();
  }

  /** Without the permission a press only asks for it, and changes no group. */
  function change(write: () => void) {
    if (!isGranted) {
      if (isAsking.current) return;
      isAsking.current = true;
      void showPermissionDialogs()
        .catch(reportAndShowError)
        .finally(() => (isAsking.current = false));
      return;
    }
    try {
      write();
    } catch (error) {
      reportAndShowError(error);
    }
    setEnabledGroups(readEnabledGroups());
  }

  function switchGroup(group: LocalNotificationGroupTag, isOn: boolean) {
    if (isOn === enabledGroups.includes(group)) return;
    if (isOn) preferences.enablePermissionsForGroup(group);
    else preferences.disablePermissionsForGroup(group);
  }

  const isAllOn = isGranted && enabledGroups.length === SWITCHABLE_GROUPS.length;
  return {
    isLoaded,
    isAllOn,
    isGroupOn: (group: LocalNotificationGroupTag) => isGranted && enabledGroups.includes(group),
    obstacle: enabledGroups.length > 0 ? obstacle : undefined,
    onNotificationPreferencePress: (group: LocalNotificationGroupTag) =>
      change(() => switchGroup(group, !enabledGroups.includes(group))),
    onAllNotificationsPress: () =>
      change(() => {
        SWITCHABLE_GROUPS.forEach((group) => switchGroup(group, !isAllOn));
        if (isAllOn) preferences.disableUncontrollableNotifications();
        else preferences.enableUncontrollableNotifications();
      }),
    openObstacleSettings: () =>
      void (
        obstacle === 'alarms'
          ? permissions.openAlarmSettings()
          : permissions.openBatteryOptimizationSettings()
      ).catch(reportAndShowError),
  };
}
