import type { CalendarDay } from '@orlenta/contract';
import type { Generated, GeneratedAlways } from 'kysely';

declare module '../database/schema' {
  interface Schema {
    badge: { accountId: string; badgeId: string; earnedAt: Date; isReported: Generated<boolean> };
    perfectDay: { accountId: string; day: CalendarDay };
    badgeChange: {
      id: GeneratedAlways<string>;
      accountId: string;
      habitId: string | null;
      day: CalendarDay | null;
    };
  }
}
