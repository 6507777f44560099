import { InsightApiService } from '@orlenta/lumetra';

import { registerSingleton } from '../registration';
import { AppApiService } from './AppApiService';
import type { EndpointClient } from './EndpointClient';

declare module '@orlenta/lumetra' {
  interface Services {
    IAppApiService: EndpointClient;
  }
}

export function registerApiServices(): void {
  registerSingleton('IAppApiService', AppApiService);
  registerSingleton('IInsightApiService', InsightApiService);
}
