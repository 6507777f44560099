import type { ColumnType, Generated } from 'kysely';

export type Json<T> = ColumnType<T, string, string>;

/** The shared tables. Each area adds its own to this interface in its `tables.ts`. */
export interface Schema {
  answeredRequest: {
    hash: string;
    accountId: string | null;
    answer: string | null;
    answeredAt: Generated<Date>;
  };
}
