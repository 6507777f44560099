import { InsightApiService } from '@orlenta/lumetra';
import { container } from 'tsyringe';

import { AppApiService } from './AppApiService';

export function registerApiServices(): void {
  container.registerSingleton('IAppApiService', AppApiService);
  container.registerSingleton('IInsightApiService', InsightApiService);
}
