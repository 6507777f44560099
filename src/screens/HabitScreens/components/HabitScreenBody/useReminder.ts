import type { LumetraModalRef } from '@orlenta/lumetra';
import { type RefObject, useEffect, useRef, useState } from 'react';

import { LocalNotificationGroupTag } from '#/config/remoteConfig/localNotifications';
import { Screens } from '#/constants/AppConstantsIndex';
import { useFailureMessage, useQelNavigation, useQelRoute } from '#/hooks';
import { NotificationPermissionStatus } from '#/services/notifications/INotificationPermissionController';
import { useService } from '#/services/serviceLocator';

const { ACCEPTED, NOT_DETERMINED } = NotificationPermissionStatus;
const CRASH_TAG = 'HabitScreenBody.reminder';

/** The reminder's switch, which is on only while the app may notify. */
export function useReminder(isStoredEnabled: boolean, settingsDialog: RefObject<LumetraModalRef | null>) {
  const permissions = useService('INotificationPermissionController');
  const preferences = useService('INotificationPreferencesController');
  const crashReports = useService('ICrashlyticsService');
  const showFailure = useFailureMessage();
  const navigation = useQelNavigation();
  const { name: referrerScreen } = useQelRoute();
  /** Unknown until the permission is: a habit saved before that keeps its reminder. */
  const [isEnabled, setIsEnabled] = useState<boolean>();
  const isPressed = useRef(false);

  useEffect(() => {
    void permissions.getPermissionStatus().then(
      (status) => {
        const isAllowed =
          status === ACCEPTED && preferences.getIsEnabledForGroup(LocalNotificationGroupTag.HabitReminders);
        // A late answer must not undo a press on the switch.
        if (!isPressed.current) setIsEnabled(isAllowed && isStoredEnabled);
      },
      (error) => crashReports.recordError(error, CRASH_TAG),
    );
  }, [permissions, preferences, crashReports, isStoredEnabled]);

  const toggle = async () => {
    isPressed.current = true;
    const status = await permissions.getPermissionStatus();
    if (status === NOT_DETERMINED) {
      setIsEnabled((await permissions.requestPermissionNative()) === ACCEPTED);
    } else if (status !== ACCEPTED) {
      setIsEnabled(false);
      settingsDialog.current?.show();
    } else if (preferences.getIsEnabledForGroup(LocalNotificationGroupTag.HabitReminders)) {
      setIsEnabled((isOn) => !isOn);
    } else {
      setIsEnabled((isOn = false) => isOn);
      navigation.navigate(Screens.NOTIFICATION_PREFERENCES_MODAL, { referrerScreen, shouldScrollTo: 'top' });
    }
  };

  return {
    isEnabled: isEnabled ?? false,
    isEnabledOnceSaved: isEnabled ?? isStoredEnabled,
    toggle: () =>
      toggle().catch((error) => {
        crashReports.recordError(error, CRASH_TAG);
        showFailure();
      }),
  };
}
