import { events } from '@orlenta/platform';

import type { IEventLogging } from './logEvent';

export class EventLoggingService implements IEventLogging {
  readonly logEvent: IEventLogging['logEvent'] = ({ name, params }) => events.logEvent(name, params);
}
