import { Linking } from 'react-native';

import { followedLinks } from './followedLinks';

/**
 * The link that launched the app, or null. `_scheme` matters in a browser. After a restart of the JavaScript, the system
 * gives it again: it is null if it was followed before.
 */
export async function getInitialLink(_scheme: string): Promise<string | null> {
  const link = await Linking.getInitialURL();
  return link && followedLinks().has(link) ? null : link;
}

export const markLinkFollowed = (link: string): void => void followedLinks().add(link);

/** The same link may open another window of the process. */
export const forgetFollowedLinks = (): void => followedLinks().clear();

/** Links that arrive while the app runs. Returns an unsubscribe function. */
export function onLink(listener: (link: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
}

export const canOpenLink = (link: string): Promise<boolean> => Linking.canOpenURL(link);

/** Opens any address; one of the app's own scheme comes back through `onLink`. */
export async function openLink(link: string): Promise<void> {
  await Linking.openURL(link);
}
