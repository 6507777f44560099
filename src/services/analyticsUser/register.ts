import { registerList, registerTransient } from '../registration';
import {
  AmplitudeUserIdSetter,
  AppsflyerUserIdSetter,
  FirebaseAnalyticsDeviceIdSetter,
  FirebaseAnalyticsUserIdSetter,
  FirebaseCrashlyticsDeviceIdSetter,
  FirebaseCrashlyticsUserIdSetter,
  type IThirdPartyIdSetter,
} from './idSetters';
import {
  AmplitudeUserPropertiesSetter,
  FirebaseUserPropertiesSetter,
  type IUserPropertiesSetter,
  UserPropertiesSetterExecutor,
} from './userProperties';

declare module '@orlenta/lumetra' {
  interface Services {
    IThirdPartyDeviceIdSetter: IThirdPartyIdSetter;
    IThirdPartyUserIdSetter: IThirdPartyIdSetter;
    IUserPropertiesSetter: IUserPropertiesSetter;
    IUserPropertiesSetterExecutor: UserPropertiesSetterExecutor;
  }
}

export function registerUserPropertiesSetters(): void {
  registerList('IUserPropertiesSetter', { FirebaseUserPropertiesSetter, AmplitudeUserPropertiesSetter });
  registerTransient('IUserPropertiesSetterExecutor', UserPropertiesSetterExecutor);
}

export function registerThirdPartyIdSetters(): void {
  registerList('IThirdPartyUserIdSetter', {
    AmplitudeUserIdSetter,
    FirebaseAnalyticsUserIdSetter,
    FirebaseCrashlyticsUserIdSetter,
  });
  registerList('IThirdPartyDeviceIdSetter', {
    AppsflyerUserIdSetter,
    FirebaseAnalyticsDeviceIdSetter,
    FirebaseCrashlyticsDeviceIdSetter,
  });
}
