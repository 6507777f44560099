import { registerSingleton } from '../registration';
import { AppIconService } from './AppIconService';

declare module '@orlenta/lumetra' {
  interface Services {
    IAppIconService: AppIconService;
  }
}

export function registerAppIconService(): void {
  registerSingleton('IAppIconService', AppIconService);
}
