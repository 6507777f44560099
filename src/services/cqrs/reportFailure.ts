import { type HttpServiceResponse, isFault } from '@orlenta/lumetra';

import { resolveService } from '../serviceLocator';

type Details = { response?: HttpServiceResponse; [name: string]: unknown };

/**
 * Reports a failed request. `message` is also logged with `details`,
 * without its full stop: the reports are grouped by these texts.
 */
export function reportFailure(message: string, tag: string, details: Details): void {
  const { response } = details;
  if (response && !isFault(response)) return;
  const crashlytics = resolveService('ICrashlyticsService');
  crashlytics.log(message.replace(/\.$/, ''), details);
  crashlytics.recordError(new Error(message), tag);
}
