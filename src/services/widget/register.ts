import { AppConfig } from '#/config/AppConfig';
import { IS_IOS } from '#/constants/AppConstantsIndex';

import { registerSingleton, registerTransient } from '../registration';
import { HabitTrackerWidgetUpdater } from './HabitTrackerWidgetUpdater';
import { SharedPreferences } from './SharedPreferences';
import { WidgetAppOpenedLogger } from './WidgetAppOpenedLogger';

declare module '@orlenta/lumetra' {
  interface Services {
    ISharedPreferences: SharedPreferences;
    IWidgetAppOpenedLogger: WidgetAppOpenedLogger;
    IWidgetUpdater: HabitTrackerWidgetUpdater;
  }
}

export function registerSharedPreferences(): void {
  registerTransient('ISharedPreferences', SharedPreferences);
}

export function registerWidgetServices(): void {
  // An iOS test build has no app group, and so no widget.
  if (IS_IOS && AppConfig.isTest) return;
  registerSingleton('IWidgetAppOpenedLogger', WidgetAppOpenedLogger);
  registerSingleton('IWidgetUpdater', HabitTrackerWidgetUpdater);
}
