import type { UserSummary } from '@orlenta/contract';
import { LumetraMeasurementUnitSystem, watchSignedInUser } from '@orlenta/lumetra';
import { amplitude, firebaseAnalytics, getCountryCode } from '@orlenta/platform';

import { IS_ANDROID } from '#/constants/AppConstantsIndex';

import { resolveAllServices, resolveService } from '../serviceLocator';

type ProfileProperty = 'weightType' | 'heightType' | 'age' | 'weight' | 'height';

export interface UserPropertyModel extends Partial<Record<ProfileProperty, string>> {
  attributionStatus: 'Organic' | 'Non-Organic';
  country: string;
  storeCountry: string;
  firstOpenDate?: string;
  /** Android only. */
  batteryOptimization?: 'enabled' | 'disabled';
}

/** Token "IUserPropertiesSetter". Never rejects. */
export interface IUserPropertiesSetter {
  setUserProperties(properties: UserPropertyModel): Promise<void>;
}

const numberText = (value: unknown) => (typeof value === 'number' ? String(value) : '');
const unitName = (value: unknown) => (typeof value === 'number' && LumetraMeasurementUnitSystem[value]) || '';

const profileProperties = (profile: UserSummary): Record<ProfileProperty, string> => ({
  weightType: unitName(profile.weightType),
  heightType: unitName(profile.heightType),
  age: numberText(profile.age),
  weight: numberText(profile.weight),
  height: numberText(profile.height),
});

/** Token "IUserPropertiesSetterExecutor": describes the user and the device to the analytics services. */
export class UserPropertiesSetterExecutor {
  private readonly setters = resolveAllServices('IUserPropertiesSetter');

  /** Never rejects. */
  async execute(profile?: UserSummary): Promise<void> {
    try {
      const isSameUser = watchSignedInUser();
      const properties = await this.collect(profile);
      if (isSameUser()) await Promise.all(this.setters.map((setter) => setter.setUserProperties(properties)));
    } catch (error) {
      resolveService('ICrashlyticsService').recordError(error, 'UserPropertiesSetterExecutor.execute');
    }
  }

  private async collect(profile?: UserSummary): Promise<UserPropertyModel> {
    const storeCountry = (await resolveService('IAppStoreCountryCodeGetter').get()) ?? '';
    const dates = resolveService('IDeviceStorage').getItem('AppDate');
    const isNonOrganic = resolveService('IAttributionService').getIsNonOrganic?.();
    const properties: UserPropertyModel = {
      ...(profile && profileProperties(profile)),
      attributionStatus: isNonOrganic ? 'Non-Organic' : 'Organic',
      country: getCountryCode(),
      storeCountry,
      firstOpenDate: dates?.firstOpenDateIso,
    };
    if (IS_ANDROID) {
      const isOptimized = await resolveService(
        'INotificationPermissionController',
      ).isBatteryOptimizationEnabled();
      properties.batteryOptimization = isOptimized ? 'enabled' : 'disabled';
    }
    return properties;
  }
}

const setterFor = (vendor: IUserPropertiesSetter, crashTag: string) =>
  class implements IUserPropertiesSetter {
    async setUserProperties(properties: UserPropertyModel): Promise<void> {
      try {
        await vendor.setUserProperties(properties);
      } catch (error) {
        const crashlytics = resolveService('ICrashlyticsService');
        crashlytics.log('User Property Model', properties);
        crashlytics.recordError(error, crashTag);
      }
    }
  };

export const FirebaseUserPropertiesSetter = setterFor(
  firebaseAnalytics,
  'FirebaseUserPropertiesSetter.setUserProperties',
);
export const AmplitudeUserPropertiesSetter = setterFor(
  amplitude,
  'AmplitudeUserPropertiesSetter.setUserProperties',
);
