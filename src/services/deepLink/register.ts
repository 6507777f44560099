import { registerSingleton } from '../registration';
import { DeepLinkService } from './DeepLinkService';

export function registerDeepLinkService(): void {
  registerSingleton('IDeepLinkService', DeepLinkService);
}
