import { registerFactory, registerList, registerSingleton } from '../registration';
import { resolveService } from '../serviceLocator';
import { EventLoggingService } from './EventLoggingService';
import { AmplitudeEventLogger } from './loggers/AmplitudeEventLogger';
import { AppsflyerSubscriptionLogger } from './loggers/AppsflyerSubscriptionLogger';
import { FacebookEventLogger } from './loggers/FacebookEventLogger';
import { FirebaseEventLogger } from './loggers/FirebaseEventLogger';
import { FirebaseScreenLogger } from './loggers/FirebaseScreenLogger';
import { NopEventLogger } from './loggers/NopEventLogger';
import { BrazeEventLoggerFilter, FacebookEventLoggerFilter, FirstOpenEventDecider } from './routing';
import { SubscriptionLoggingService } from './SubscriptionLoggingService';
import type * as Types from './types';

declare module '@orlenta/lumetra' {
  interface Services {
    IAnalyticEventListener: Types.IAnalyticEventListener;
    IEventLogger: Types.IEventLogger;
    IEventLoggerDecider: Types.IEventLoggerDecider;
    IEventLoggerFilter: Types.IEventLoggerFilter;
    IEventLogging: Types.IEventLogging;
    IScreenLogger: Types.IScreenLogger;
    ISubscriptionLogger: Types.ISubscriptionLogger;
    ISubscriptionLogging: Types.ISubscriptionLogging;
  }
  interface StoredEntries {
    /** A switch in the developer menu. */
    AmplitudeEntry: { enableForTest?: boolean };
  }
  interface KeychainEntries {
    AppTestConfig: { isEventLoggingEnabled?: boolean };
  }
}

export function registerEventLoggingServices(): void {
  registerSingleton('IEventLogging', EventLoggingService);
  registerList('IEventLogger', {
    AmplitudeEventLogger,
    FirebaseEventLogger,
    FacebookEventLogger,
    NopEventLogger,
  });
  registerFactory('IEventLogger', () => resolveService('IBrazeService'));
  registerSingleton('IScreenLogger', FirebaseScreenLogger);
  registerSingleton('ISubscriptionLogging', SubscriptionLoggingService);
  registerList('ISubscriptionLogger', { AppsflyerSubscriptionLogger });
  registerList('IEventLoggerDecider', { FirstOpenEventDecider });
}

export function registerEventLoggerFilters(): void {
  registerList('IEventLoggerFilter', { FacebookEventLoggerFilter, BrazeEventLoggerFilter });
}
