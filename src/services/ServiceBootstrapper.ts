import type { ICrashlyticsService } from '@orlenta/lumetra';
import { container } from 'tsyringe';

import { StartupPerformanceMeasurementService } from '#/startup/StartupPerformanceMeasurementService';

import { registerApiServices } from './api/register';
import { registerAuthenticationServices } from './authentication/register';
import { registerCQRSServices } from './cqrs/register';
import { registerCrashlyticsServices } from './crashReports/register';
import { registerDeepLinkService } from './deepLink/register';
import { registerEventLoggingServices } from './events/register';
import { registerHabitCalendarServices } from './habitCalendar/register';
import { registerFormatters, registerLocalizationServices } from './localization/register';
import { registerLocalNotificationServices } from './notifications/register';
import { registerOnboardingServices } from './onboarding/register';
import { registerOpenAppLogService } from './openAppLog/register';
import { registerPopUpQueueServices } from './popUpQueue/register';
import { registerRemoteConfigServices } from './remoteConfig/register';
import { registerScreenRecorder } from './screenRecorder/register';
import {
  isolatedContainer,
  resolveAllServices,
  resolveIsolatedService,
  resolveService,
} from './serviceLocator';
import { START_STEPS, type StartStep } from './startSteps';
import { registerStorageServices } from './storage/register';
import { registerValidators } from './validator/register';

/** Each binds the tokens of its area. A later binding of a token wins, and lists keep this order. */
const REGISTRATIONS = [
  registerLocalizationServices,
  registerStorageServices,
  registerCrashlyticsServices,
  registerRemoteConfigServices,
  registerAuthenticationServices,
  registerEventLoggingServices,
  registerValidators,
  registerApiServices,
  registerCQRSServices,
  registerFormatters,
  registerScreenRecorder,
  registerHabitCalendarServices,
  registerPopUpQueueServices,
  registerLocalNotificationServices,
  registerOnboardingServices,
  registerOpenAppLogService,
  registerDeepLinkService,
];

type Operation = (argument?: unknown) => unknown;

/** Owns the container of the services: binds them all, then starts them in their order. */
export class ServiceBootstrapper {
  private static instance?: ServiceBootstrapper;

  static getInstance(): ServiceBootstrapper {
    return (ServiceBootstrapper.instance ??= new ServiceBootstrapper());
  }

  private constructor() {
    isolatedContainer.registerSingleton(
      'IStartupPerformanceMeasurementService',
      StartupPerformanceMeasurementService,
    );
    resolveIsolatedService('IStartupPerformanceMeasurementService');
  }

  setupServices(): void {
    container.reset();
    REGISTRATIONS.forEach((register) => register());
  }

  /**
   * Rejects with the first failure, and the steps behind it do not run. What fails later, while no step waits
   * for it, is only reported.
   * May run again on the same services, after a start without a network.
   */
  async initServices(): Promise<void> {
    for (const step of START_STEPS) {
      // An area that the app does not have yet has no binding, and no step.
      if (!container.isRegistered(step.token)) continue;
      const running = this.start(step);
      if (step.isAwaited) await running;
      else running.catch((error: unknown) => this.report(error, step.token));
    }
  }

  private start({ token, isForEach, operation = 'init', argument }: StartStep): Promise<unknown> {
    const services = isForEach
      ? resolveAllServices<Record<string, Operation>>(token)
      : [resolveService<Record<string, Operation>>(token)];
    return Promise.all(services.map((service) => service[operation]?.(argument)));
  }

  private report(error: unknown, token: string): void {
    resolveService<ICrashlyticsService>('ICrashlyticsService').recordError(
      error,
      `ServiceBootstrapper.${token}`,
    );
  }
}

// The start-up timer has to listen before the first message of the start.
ServiceBootstrapper.getInstance();
