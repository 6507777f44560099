import { container } from 'tsyringe';

import { REGISTRATIONS } from './registrations';
import {
  isolatedContainer,
  resolveAllServices,
  resolveIsolatedService,
  resolveService,
} from './serviceLocator';
import { START_STEPS, type StartStep } from './startSteps';
import { StartupPerformanceMeasurementService } from './startupPerformance/StartupPerformanceIndex';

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
   * Rejects with the first failure, such as an unbound token, and skips the remaining steps. A rejection of a step
   * that is not awaited is only reported. Runs again on the same services when an offline start is retried.
   */
  async initServices(): Promise<void> {
    for (const step of START_STEPS) {
      if (!container.isRegistered(step.token)) {
        if (step.isOptional) continue;
        throw new Error(`No service is bound to the start step ${step.token}`);
      }
      const running = this.start(step);
      if (step.isAwaited) await running;
      else running.catch((error: unknown) => this.report(error, step.token));
    }
  }

  private start({ token, isForEach, operation = 'init', argument }: StartStep): Promise<unknown> {
    const services = isForEach ? resolveAllServices(token) : [resolveService(token)];
    return Promise.all(
      (services as unknown as Record<typeof operation, Operation>[]).map((service) =>
        service[operation](argument),
      ),
    );
  }

  private report(error: unknown, token: string): void {
    resolveService('ICrashlyticsService').recordError(error, `ServiceBootstrapper.${token}`);
  }
}

// The start-up timer must subscribe before the first start-up message is published.
ServiceBootstrapper.getInstance();
