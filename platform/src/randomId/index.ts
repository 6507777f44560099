import { randomUUID } from 'expo-crypto';

/** A text that nobody can guess and that never comes twice. */
export function randomId(): string {
  return randomUUID();
}
