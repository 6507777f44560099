import type { ICrashlyticsService } from '@orlenta/lumetra';
import { crashReports } from '@orlenta/platform';

export class FirebaseCrashlytics implements ICrashlyticsService {
  recordError(error: unknown, tag: string): void {
    crashReports.recordError(error, tag);
  }

  log(label: string, data?: unknown): void {
    crashReports.log(label, data);
  }
}
