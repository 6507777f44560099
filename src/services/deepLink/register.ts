import { container } from 'tsyringe';

import { DeepLinkService } from './DeepLinkService';

export function registerDeepLinkService(): void {
  container.registerSingleton('IDeepLinkService', DeepLinkService);
}
