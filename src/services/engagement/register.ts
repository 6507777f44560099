import { registerSingleton } from '../registration';
import { BrazeService } from './BrazeService';

declare module '@orlenta/lumetra' {
  interface Services {
    IBrazeService: BrazeService;
  }
  interface StoredEntries {
    /** Whose profile the engagement SDK has. */
    Braze: { userId?: string };
  }
}

export function registerBrazeService(): void {
  registerSingleton('IBrazeService', BrazeService);
}
