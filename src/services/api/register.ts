import { InsightApiService } from '@orlenta/lumetra';

import { registerSingleton } from '../registration';
import { AppApiService } from './AppApiService';

declare module '@orlenta/lumetra' {
  interface Services {
    IAppApiService: AppApiService;
  }
}

export function registerApiServices(): void {
  registerSingleton('IAppApiService', AppApiService);
  registerSingleton('IInsightApiService', InsightApiService);
}
