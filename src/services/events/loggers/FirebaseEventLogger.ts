import { firebaseAnalytics } from '@orlenta/platform';

import type { AnalyticEvent, IEventLogger } from '../types';

export class FirebaseEventLogger implements IEventLogger {
  readonly identifier = 'firebase';

  setEnabled(): void {}

  logEvent({ name, params }: AnalyticEvent): void {
    firebaseAnalytics.logEvent(name, params);
  }
}
