import type { CalendarDay } from '@orlenta/contract';

import type { Json } from '../database/schema';

declare module '../database/schema' {
  interface Schema {
    reflection: {
      accountId: string;
      day: CalendarDay;
      at: Date;
      logs: Json<{ type: string; data: string[] }[]>;
    };
  }
}
