import type { Text, View } from 'react-native';

/** The page's element behind a view or text. Only for `.web` files: phones have no elements. */
export const elementOf = <Host extends View | Text | null>(host: Host) =>
  host as unknown as HTMLElement | Extract<Host, null>;
