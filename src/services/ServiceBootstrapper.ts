import type { ServiceToken } from '@orlenta/lumetra';
import { container } from 'tsyringe';

import { StartupPerformanceMeasurementService } from '#/startup/StartupPerformanceMeasurementService';

import { REGISTRATIONS } from './registrations';
import {
  isolatedContainer,
  resolveAllServices,
  resolveIsolatedService,
  resolveService,
} from './serviceLocator';
import { START_STEPS, type StartStep } from './startSteps';

declare module '@orlenta/lumetra' {
  interface Services {
    IStartupPerformanceMeasurementService: StartupPerformanceMeasurementService;
  }
}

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
      if (!container.isRegistered(step.token)) continue;
      const running = this.start(step);
      if (step.isAwaited) await running;
      else running.catch((error: unknown) => this.report(error, step.token));
    }
  }

  private start({ token, isForEach, operation = 'init', argument }: StartStep): Promise<unknown> {
    const services = isForEach
      ? resolveAllServices(token as ServiceToken)
      : [resolveService(token as ServiceToken)];
    return Promise.all(
      (services as unknown as Record<string, Operation>[]).map((service) => service[operation]?.(argument)),
    );
  }

  private report(error: unknown, token: string): void {
    resolveService('ICrashlyticsService').recordError(error, `ServiceBootstrapper.${token}`);
  }
}

// The start-up timer has to listen before the first message of the start.
ServiceBootstrapper.getInstance();
