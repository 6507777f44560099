import type { CalendarDay, UserProfile } from '@orlenta/contract';

import type { Json } from '../database/schema';

declare module '../database/schema' {
  interface Schema {
    profile: { accountId: string; answers: Json<UserProfile> };
    openDay: { accountId: string; day: CalendarDay };
  }
}
