import { container } from 'tsyringe';

import { REGISTRATIONS } from './registrations';
import { isolatedContainer, resolveIsolatedService } from './serviceLocator';
import { runStartSteps } from './startSteps';
import { StartupPerformanceMeasurementService } from './startupPerformance/StartupPerformanceIndex';

declare module '@orlenta/lumetra' {
  interface Services {
    IStartupPerformanceMeasurementService: StartupPerformanceMeasurementService;
  }
}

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
  initServices(): Promise<void> {
    return runStartSteps();
  }
}

// The start-up timer must subscribe before the first start-up message is published.
ServiceBootstrapper.getInstance();
