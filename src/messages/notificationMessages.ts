import { messageOf } from '@orlenta/lumetra';

import { PubSubToken } from '#/constants/AppConstantsIndex';

export class ATTAuthorizePubSubData extends messageOf(PubSubToken.ATT_AUTHORIZED) {}
export class NotificationPermissionAcceptedPubSubData extends messageOf(
  PubSubToken.NOTIFICATION_PERMISSION_ACCEPTED,
) {}
export class NotificationPermissionRejectedPubSubData extends messageOf(
  PubSubToken.NOTIFICATION_PERMISSION_REJECTED,
) {}
/** Carries the value that was passed to `requestPermissionCustom`. */
export class NotificationPermissionClosedPubSubData extends messageOf<unknown>(
  PubSubToken.NOTIFICATION_PERMISSION_CLOSED,
) {}
export class NotificationPreferencesUpdatedPubSubData extends messageOf<{ enabled: boolean; group: string }>(
  PubSubToken.NOTIFICATION_PREFERENCES_UPDATED,
) {}
export class ScheduleNotificationsPubSubData extends messageOf(PubSubToken.SCHEDULE_NOTIFICATIONS) {}
