import {
  AuthLoginPubSubData,
  AuthLogoutPubSubData,
  DeviceIdUpdatePubSubData,
  getStoredDeviceId,
  LumetraPubSub,
} from '@orlenta/lumetra';
import { amplitude, appsFlyer, crashReports, firebaseAnalytics } from '@orlenta/platform';

/** Tokens "IThirdPartyUserIdSetter" and "IThirdPartyDeviceIdSetter". A setter listens from its construction. */
export interface IThirdPartyIdSetter {
  init(): Promise<void>;
}

// Every start-up run builds new setters. Their handlers belong to the class, so the bus subscribes each only once.

function userIdSetter(setUserId: (userId: string | null) => void): new () => IThirdPartyIdSetter {
  const onLogin = (_topic: string, { data }: AuthLoginPubSubData) => setUserId(data?.userId || null);
  const onLogout = () => setUserId(null);
  return class {
    constructor() {
      LumetraPubSub.subscribe(AuthLoginPubSubData.token, onLogin);
      LumetraPubSub.subscribe(AuthLogoutPubSubData.token, onLogout);
    }

    async init() {}
  };
}

/** The first id of a run, stored or newly registered, holds for the whole run. */
function deviceIdSetter(setDeviceId: (deviceId: string) => void): new () => IThirdPartyIdSetter {
  let isSet = false;
  const setOnce = (deviceId?: string) => {
    if (isSet || !deviceId) return;
    isSet = true;
    setDeviceId(deviceId);
  };
  const onUpdate = (_topic: string, { data }: DeviceIdUpdatePubSubData) => setOnce(data?.deviceId);
  return class {
    constructor() {
      LumetraPubSub.subscribe(DeviceIdUpdatePubSubData.token, onUpdate);
    }

    async init() {
      setOnce(await getStoredDeviceId());
    }
  };
}

export const AmplitudeUserIdSetter = userIdSetter((userId) => amplitude.setUserId(userId));

export const FirebaseAnalyticsUserIdSetter = userIdSetter((userId) => {
  firebaseAnalytics.setDefaultEventParameters({ userId });
  firebaseAnalytics.setUserId(userId);
});

export const FirebaseCrashlyticsUserIdSetter = userIdSetter((userId) =>
  crashReports.setAttribute('userId', userId),
);

export const AppsflyerUserIdSetter = userIdSetter((userId) => appsFlyer.setCustomerUserId(userId));

export const FirebaseAnalyticsDeviceIdSetter = deviceIdSetter((deviceId) =>
  firebaseAnalytics.setDefaultEventParameters({ deviceId }),
);

export const FirebaseCrashlyticsDeviceIdSetter = deviceIdSetter((deviceId) =>
  crashReports.setAttribute('deviceId', deviceId),
);
