import { resolveService } from '../../container/LumetraDependencyContainer';
import { maskedFailure, maskedJson, maskSecrets } from './maskSecrets';

/** Retries a failing function with exponential backoff. */
export class PromiseRetrier {
  private readonly crashlytics = resolveService('ICrashlyticsService');

  /** `maxRetries` counts all attempts, the first one too. */
  constructor(
    private readonly maxRetries: number,
    private readonly exponentialBackoffDelay = 500,
  ) {}

  async retry<Args extends unknown[], Answer>(
    fn: (...args: Args) => Promise<Answer>,
    ...args: Args
  ): Promise<Answer> {
    let lastFailure: unknown;
    for (let failures = 0; failures < this.maxRetries; failures++) {
      if (failures > 0) await this.wait(2 ** (failures - 1) * this.exponentialBackoffDelay);
      try {
        return await fn(...args);
      } catch (failure) {
        lastFailure = failure;
        this.crashlytics.log('Retry error', {
          retries: failures,
          retryArgs: maskSecrets(args),
          clientErrorJson: maskedJson(failure),
        });
        this.crashlytics.recordError(maskedFailure(failure), 'PromiseRetrier.retry');
      }
    }
    throw lastFailure;
  }

  wait(ms: number): Promise<void> {
    return new Promise((resolve) => setTimeout(resolve, ms));
  }
}
