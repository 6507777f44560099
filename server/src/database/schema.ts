import type { CalendarDay, HabitItem, UserProfile } from '@orlenta/contract';
import type { ColumnType, Generated, GeneratedAlways } from 'kysely';

type Json<T> = ColumnType<T, string, string>;

/** A habit as planned, without what belongs to the habit as a whole or to one of its days. */
export type HabitPlan = Omit<
  HabitItem,
  'id' | 'createdDate' | 'date' | 'isCompleted' | 'completionDate' | 'sticker'
>;

export interface Schema {
  account: {
    id: string;
    email: string | null;
    passwordHash: string | null;
    name: string | null;
    surname: string | null;
    country: string | null;
    imageUrl: string | null;
    language: string;
    termsApprovedAt: Date | null;
    createdAt: Generated<Date>;
  };
  session: {
    id: string;
    accountId: string;
    /** The latest one of which a refresh token was used. */
    round: Generated<number>;
    /** Where the device is. */
    timeZone: Generated<string>;
  };
  tokenPair: {
    refreshHash: string;
    sessionId: string;
    round: number;
    accessHash: string;
    accessEndsAt: Date;
  };
  silentCode: { hash: string; language: string; endsAt: Date };
  passwordReset: { hash: string; accountId: string; endsAt: Date };
  device: { accountId: string; id: string; details: Json<object>; updatedAt: Generated<Date> };
  answeredRequest: {
    hash: string;
    accountId: string | null;
    answer: string | null;
    answeredAt: Generated<Date>;
  };

  habit: {
    id: string;
    position: GeneratedAlways<number>;
    accountId: string;
    sticker: string | null;
    createdAt: Generated<Date>;
  };
  habitVersion: {
    habitId: string;
    fromDay: CalendarDay;
    startDay: CalendarDay;
    endDay: CalendarDay | null;
    plan: Json<HabitPlan>;
  };
  habitDay: { habitId: string; day: CalendarDay; state: 'done' | 'skipped'; at: Date };
  subhabitDay: { habitId: string; subhabitId: string; day: CalendarDay };
  reflection: {
    accountId: string;
    day: CalendarDay;
    at: Date;
    logs: Json<{ type: string; data: string[] }[]>;
  };
  profile: { accountId: string; answers: Json<UserProfile> };
  openDay: { accountId: string; day: CalendarDay };
}
