import { container } from 'tsyringe';

import { EventLoggingService } from './EventLoggingService';

export function registerEventLoggingServices(): void {
  container.registerSingleton('IEventLogging', EventLoggingService);
}
