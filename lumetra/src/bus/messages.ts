import type { AttributionInfo } from '../services/attribution/types';
import type { Obj } from '../utilities/Obj';
import { LumetraPubSubData } from './LumetraPubSubData';
import { LumetraPubSubToken } from './LumetraPubSubToken';

export class AccessTokenUpdatedPubSubData extends LumetraPubSubData<{ accessToken: string | null }> {
  static readonly token = LumetraPubSubToken.ACCESS_TOKEN_UPDATE;
  constructor(data: { accessToken: string | null }) {
    super(AccessTokenUpdatedPubSubData.token, data);
  }
}

export class HealthKitConnectedPubSubData extends LumetraPubSubData<undefined> {
  static readonly token = LumetraPubSubToken.HEALTHKIT_CONNECTED;
  constructor() {
    super(HealthKitConnectedPubSubData.token);
  }
}

export class LanguageUpdatePubSubData extends LumetraPubSubData<{ languageTag: string }> {
  static readonly token = LumetraPubSubToken.LANGUAGE_UPDATE;
  constructor(data: { languageTag: string }) {
    super(LanguageUpdatePubSubData.token, data);
  }
}

export class FriendInvitedPubSubData extends LumetraPubSubData<undefined> {
  static readonly token = LumetraPubSubToken.FRIEND_INVITED;
  constructor() {
    super(FriendInvitedPubSubData.token);
  }
}

export class RefreshTokenFailedPubSubData extends LumetraPubSubData<undefined> {
  static readonly token = LumetraPubSubToken.REFRESH_TOKEN_FAILED;
  constructor() {
    super(RefreshTokenFailedPubSubData.token);
  }
}

export class AuthLoginPubSubData extends LumetraPubSubData<{ userId: string }> {
  static readonly token = LumetraPubSubToken.AUTH_LOGIN;
  constructor(data: { userId: string }) {
    super(AuthLoginPubSubData.token, data);
  }
}

export class AuthLogoutPubSubData extends LumetraPubSubData<undefined> {
  static readonly token = LumetraPubSubToken.AUTH_LOGOUT;
  constructor() {
    super(AuthLogoutPubSubData.token);
  }
}

export class AuthRegisteredPubSubData extends LumetraPubSubData<undefined> {
  static readonly token = LumetraPubSubToken.AUTH_REGISTERED;
  constructor() {
    super(AuthRegisteredPubSubData.token);
  }
}

export class IdentityUserUpdatePubSubData extends LumetraPubSubData<Obj> {
  static readonly token = LumetraPubSubToken.IDENTITY_USER_UPDATE;
  constructor(data: Obj) {
    super(IdentityUserUpdatePubSubData.token, data);
  }
}

export class PushTokenRefreshPubSubData extends LumetraPubSubData<{ token: string }> {
  static readonly token = LumetraPubSubToken.PUSH_TOKEN_REFRESH;
  constructor(data: { token: string }) {
    super(PushTokenRefreshPubSubData.token, data);
  }
}

export class AttributionInfoPubSubData extends LumetraPubSubData<{ attributionInfo: AttributionInfo }> {
  static readonly token = LumetraPubSubToken.ATTRIBUTION_INFO;
  constructor(data: { attributionInfo: AttributionInfo }) {
    super(AttributionInfoPubSubData.token, data);
  }
}

export class DeviceIdUpdatePubSubData extends LumetraPubSubData<{ deviceId: string }> {
  static readonly token = LumetraPubSubToken.DEVICE_ID_UPDATE;
  constructor(data: { deviceId: string }) {
    super(DeviceIdUpdatePubSubData.token, data);
  }
}

export class AppsflyerServiceInitializedPubSubData extends LumetraPubSubData<undefined> {
  static readonly token = LumetraPubSubToken.APPSFLYER_SERVICE_INITIALIZED;
  constructor() {
    super(AppsflyerServiceInitializedPubSubData.token);
  }
}
