import { registerSingleton } from '../registration';
import { DeepLinkService } from './DeepLinkService';
import type { IDeepLinkService } from './IDeepLinkService';

declare module '@orlenta/lumetra' {
  interface Services {
    IDeepLinkService: IDeepLinkService;
  }
}

export function registerDeepLinkService(): void {
  registerSingleton('IDeepLinkService', DeepLinkService);
}
