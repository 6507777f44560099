import { Linking } from 'react-native';

/** The link that launched the app, or null. `_scheme` matters in a browser. */
export const getInitialLink = (_scheme: string): Promise<string | null> => Linking.getInitialURL();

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
