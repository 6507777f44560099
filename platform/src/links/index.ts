import { Linking, Platform } from 'react-native';

import { ignoreDoublePress } from '../doublePress';
import { processMemory } from '../restart/processMemory';

/**
 * The link that launched the app, or null. `_scheme` matters in a browser. After a restart of the JavaScript, the system
 * gives it again: it is null if it was followed before.
 */
export async function getInitialLink(_scheme: string): Promise<string | null> {
  const link = await Linking.getInitialURL();
  return link && processMemory().followedLinks.includes(link) ? null : link;
}

export function markLinkFollowed(link: string): void {
  const { followedLinks } = processMemory();
  if (!followedLinks.includes(link)) followedLinks.push(link);
}

/**
 * Call it for each new window. On Android, the same link may have opened it. An iPhone gives every window of the process
 * the link that launched the first one.
 */
export function forgetFollowedLinks(): void {
  if (Platform.OS === 'android') processMemory().followedLinks = [];
}

/** Links that arrive while the app runs. Returns an unsubscribe function. */
export function onLink(listener: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

export const canOpenLink = (link: string): Promise<boolean> => Linking.canOpenURL(link);

/** Opens any address; one of the app's own scheme comes back through `onLink`. */
export async function openLink(link: string): Promise<void> {
  // A second press can come before the other app covers this one.
  ignoreDoublePress();
  await Linking.openURL(link);
}
