import { firebaseAnalytics } from '@orlenta/platform';

import type { IScreenLogger } from '../types';

export class FirebaseScreenLogger implements IScreenLogger {
  private lastRouteName?: string;

  logScreenView(routeName: string): void {
    if (routeName === this.lastRouteName) return;
    firebaseAnalytics.logScreenView({ screen_class: routeName, screen_name: routeName });
    this.lastRouteName = routeName;
  }
}
