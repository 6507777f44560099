import { randomUUID } from 'expo-crypto';

/** An unguessable unique id. */
export function randomId(): string {
  return randomUUID();
}
