import type { BadgeDetails } from '@orlenta/contract';

/** A badge as the screens pass it between them. Its picture addresses are absolute. */
export interface BadgeItem extends BadgeDetails {
  id: string;
}

/** A link can put any text where a route expects a badge. */
export const isBadgeItem = (value: unknown): value is BadgeItem =>
  typeof value === 'object' && value !== null && 'id' in value;
