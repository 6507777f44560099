import type { Habit } from '@orlenta/contract';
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
export function useReminder(
  habit: Partial<Pick<Habit, 'id' | 'isReminderEnabled'>> | undefined,
  settingsDialog: RefObject<LumetraModalRef | null>,
) {
  const isStoredEnabled = habit?.isReminderEnabled ?? false;
  const permissions = useService('INotificationPermissionController');
  const preferences = useService('INotificationPreferencesController');
  const crashReports = useService('ICrashlyticsService');
  const showFailure = useFailureMessage();
  const navigation = useQelNavigation();
  const { name: referrerScreen } = useQelRoute();
  /** Unknown until the permission is: a habit saved before that keeps its reminder. */
  const [isEnabled, setIsEnabled] = useState<boolean>();
  const [isChosen, setIsChosen] = useState(false);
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
      const isGranted = (await permissions.requestPermissionNative()) === ACCEPTED;
      setIsEnabled(isGranted);
      setIsChosen(isGranted);
    } else if (status !== ACCEPTED) {
      setIsEnabled(false);
      settingsDialog.current?.show();
    } else if (preferences.getIsEnabledForGroup(LocalNotificationGroupTag.HabitReminders)) {
      setIsEnabled((isOn) => !isOn);
      setIsChosen(true);
    } else {
      setIsEnabled((isOn = false) => isOn);
      navigation.navigate(Screens.NOTIFICATION_PREFERENCES_MODAL, { referrerScreen, shouldScrollTo: 'top' });
    }
  };

  return {
    isEnabled: isEnabled ?? false,
    // A device that may not notify must not switch off the reminder on the user's other devices.
    isEnabledOnceSaved: habit?.id && !isChosen ? isStoredEnabled : (isEnabled ?? isStoredEnabled),
    toggle: () =>
      toggle().catch((error) => {
        crashReports.recordError(error, CRASH_TAG);
        showFailure();
      }),
  };
}
