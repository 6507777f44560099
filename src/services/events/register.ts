import { registerSingleton } from '../registration';
import { EventLoggingService } from './EventLoggingService';
import type { IEventLogging } from './logEvent';

declare module '@orlenta/lumetra' {
  interface Services {
    IEventLogging: IEventLogging;
    IScreenLogger: { logScreenView(routeName: string): void };
  }
}

export function registerEventLoggingServices(): void {
  registerSingleton('IEventLogging', EventLoggingService);
}
