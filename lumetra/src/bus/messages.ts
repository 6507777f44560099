import type { AttributionInfo } from '../services/attribution/types';
import type { HttpServiceResponse } from '../services/http/HttpServiceResponse';
import type { Obj } from '../utilities/Obj';
import { LumetraPubSubToken } from './LumetraPubSubToken';
import { messageOf } from './messageOf';

export class AccessTokenUpdatedPubSubData extends messageOf<{ accessToken: string | null }>(
  LumetraPubSubToken.ACCESS_TOKEN_UPDATE,
) {}

export class HealthKitConnectedPubSubData extends messageOf(LumetraPubSubToken.HEALTHKIT_CONNECTED) {}

export class LanguageUpdatePubSubData extends messageOf<{ languageTag: string }>(
  LumetraPubSubToken.LANGUAGE_UPDATE,
) {}

export class FriendInvitedPubSubData extends messageOf(LumetraPubSubToken.FRIEND_INVITED) {}

export class RefreshTokenFailedPubSubData extends messageOf(LumetraPubSubToken.REFRESH_TOKEN_FAILED) {}

export class AuthLoginPubSubData extends messageOf<{ userId: string }>(LumetraPubSubToken.AUTH_LOGIN) {}

export class AuthLogoutPubSubData extends messageOf(LumetraPubSubToken.AUTH_LOGOUT) {}

/**
 * Another person is signed in, or nobody: every way there publishes it, with the new credentials in place. Whatever the
 * device keeps about the former person ends with it. A guest who signs up, or agrees to take everything along into an
 * account, stays the same person.
 */
export class PersonChangedPubSubData extends messageOf<{
  /** Undefined when nobody is signed in. */
  userId?: string;
}>(LumetraPubSubToken.PERSON_CHANGED) {}

/** In another tab of the browser the guest has taken everything along into an account, whose credentials are held now. */
export class GuestJoinedInOtherTabPubSubData extends messageOf(
  LumetraPubSubToken.GUEST_JOINED_IN_OTHER_TAB,
) {}

export class AuthRegisteredPubSubData extends messageOf(LumetraPubSubToken.AUTH_REGISTERED) {}

export class IdentityUserUpdatePubSubData extends messageOf<Obj>(LumetraPubSubToken.IDENTITY_USER_UPDATE) {}

export class PushTokenRefreshPubSubData extends messageOf<{ token: string }>(
  LumetraPubSubToken.PUSH_TOKEN_REFRESH,
) {}

export class AttributionInfoPubSubData extends messageOf<{ attributionInfo: AttributionInfo }>(
  LumetraPubSubToken.ATTRIBUTION_INFO,
) {}

export class DeviceIdUpdatePubSubData extends messageOf<{ deviceId: string }>(
  LumetraPubSubToken.DEVICE_ID_UPDATE,
) {}

export class AppsflyerServiceInitializedPubSubData extends messageOf(
  LumetraPubSubToken.APPSFLYER_SERVICE_INITIALIZED,
) {}

/** Published by every REST client, after the last attempt. */
export class RequestEndedPubSubData extends messageOf<{
  isChange: boolean;
  path: string;
  response: HttpServiceResponse;
}>(LumetraPubSubToken.REQUEST_ENDED) {}
