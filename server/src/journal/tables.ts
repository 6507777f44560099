import type { CalendarDay } from '@orlenta/contract';

import type { Json } from '../database/schema';
import type { StoredLog } from './logs';

declare module '../database/schema' {
  interface Schema {
    reflection: {
      accountId: string;
      day: CalendarDay;
      at: Date;
      logs: Json<StoredLog[]>;
    };
  }
}
