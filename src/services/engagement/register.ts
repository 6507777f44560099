import { registerSingleton } from '../registration';
import { BrazeService } from './BrazeService';

declare module '@orlenta/lumetra' {
  interface Services {
    IBrazeService: BrazeService;
  }
}

export function registerBrazeService(): void {
  registerSingleton('IBrazeService', BrazeService);
}
