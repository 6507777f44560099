import { resolveService } from '../serviceLocator';

/**
 * Records what the server refused. `message` ends up in the log too, next to what was known at that moment, there
 * without its full stop: the reports are grouped by these texts.
 */
export function reportFailure(message: string, tag: string, details: object): void {
  const crashlytics = resolveService('ICrashlyticsService');
  crashlytics.log(message.replace(/\.$/, ''), details);
  crashlytics.recordError(new Error(message), tag);
}
