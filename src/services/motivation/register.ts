import type { MotivationStoreState } from '#/stores';

import { registerSingleton } from '../registration';
import { MotivationService } from './MotivationService';

declare module '@orlenta/lumetra' {
  interface Services {
    IMotivationService: MotivationService;
  }
  interface StoredEntries {
    MotivationEntry: MotivationStoreState;
  }
}

export function registerMotivationService(): void {
  registerSingleton('IMotivationService', MotivationService);
}
