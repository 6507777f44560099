import { resolveService } from '../serviceLocator';

/**
 * Reports a failed request. `message` is also logged with `details`,
 * without its full stop: the reports are grouped by these texts.
 */
export function reportFailure(message: string, tag: string, details: object): void {
  const crashlytics = resolveService('ICrashlyticsService');
  crashlytics.log(message.replace(/\.$/, ''), details);
  crashlytics.recordError(new Error(message), tag);
}
